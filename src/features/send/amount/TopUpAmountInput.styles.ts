import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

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
  texts: { flex: 1 },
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
  loadingBalance: { width: calcDesignSize(120), height: calcDesignSize(16), borderRadius: calcDesignSize(8) },
  loadingAsset: { width: calcDesignSize(88), height: calcDesignSize(32), borderRadius: calcDesignSize(16) },
})
