import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  line: {
    height: calcDesignSize(0.5),
    marginLeft: calcDesignSize(68),
    backgroundColor: colors['grey-20'],
  },
})
