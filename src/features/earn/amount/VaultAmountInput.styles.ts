import { StyleSheet } from 'react-native'
import { noFocusRing } from '@/ui/inputs/noFocusRing'
import { calcDesignSize, colors, fontFamilyOf, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  card: {
    gap: space('spacing_12'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  texts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space('spacing_8') },
  amountRow: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  input: {
    flex: 1,
    minWidth: 0,
    height: calcDesignSize(56),
    padding: 0,
    fontFamily: fontFamilyOf('regular'),
    color: colors['primary-black'],
    ...noFocusRing,
  },
  asset: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', maxWidth: '40%' },
  symbol: { flexShrink: 1 },
  assetSkeleton: { width: calcDesignSize(50), height: calcDesignSize(26), borderRadius: calcDesignSize(13) },
})
