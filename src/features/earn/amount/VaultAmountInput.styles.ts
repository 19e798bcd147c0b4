import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  card: {
    gap: space('spacing_12'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  amountRow: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  input: { flex: 1, minWidth: 0 },
  asset: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', maxWidth: '40%' },
  symbol: { flexShrink: 1 },
  assetSkeleton: { width: calcDesignSize(50), height: calcDesignSize(26), borderRadius: calcDesignSize(13) },
})
