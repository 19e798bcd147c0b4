import { StyleSheet } from 'react-native'
import { noFocusRing } from '@/ui/inputs/noFocusRing'
import { calcDesignSize, colors, fontFamilyOf, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  card: {
    gap: space('spacing_8'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  // The message stands beside the balance, or below it where both are long.
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space('spacing_8') },
  asset: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_4'),
    maxWidth: '45%',
    paddingVertical: space('spacing_4'),
    paddingHorizontal: space('spacing_8'),
    borderRadius: calcDesignSize(16),
    backgroundColor: colors['grey-20'],
  },
  symbol: { flexShrink: 1 },
  input: {
    width: '100%',
    height: calcDesignSize(56),
    padding: 0,
    fontFamily: fontFamilyOf('regular'),
    color: colors['primary-black'],
    ...noFocusRing,
  },
})
