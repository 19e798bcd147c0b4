import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  forgetPin: {
    height: calcDesignSize(40),
    justifyContent: 'center',
    paddingHorizontal: space('spacing_20'),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['blue-5'],
  },
  loading: { opacity: 0.6 },
})
