import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  note: { gap: calcDesignSize(4) },
  section: { gap: space('spacing_8') },
  side: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_16'),
    marginTop: 0,
  },
  sideView: { flexShrink: 1 },
})
