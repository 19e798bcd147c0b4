import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  loading: { marginTop: calcDesignSize(8), gap: calcDesignSize(8) },
  placeholder: { width: '100%', height: calcDesignSize(138), borderRadius: calcDesignSize(20) },
  heading: { marginTop: calcDesignSize(28) },
  card: { overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  title: { flex: 1 },
  description: { width: '65%', marginTop: calcDesignSize(8) },
  sticker: { position: 'absolute', right: calcDesignSize(8), bottom: calcDesignSize(-36) },
  claim: { alignSelf: 'flex-start' },
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(4),
    marginTop: calcDesignSize(12),
    paddingVertical: calcDesignSize(4),
    paddingHorizontal: calcDesignSize(10),
    borderRadius: calcDesignSize(20),
  },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: calcDesignSize(24) },
  airdrop: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcDesignSize(12),
    backgroundColor: colors['blue-50'],
  },
  stickers: { position: 'absolute', right: 0, bottom: calcDesignSize(-40), flexDirection: 'row' },
  covering: { marginLeft: calcDesignSize(-40) },
  end: { height: calcDesignSize(100) },
})
