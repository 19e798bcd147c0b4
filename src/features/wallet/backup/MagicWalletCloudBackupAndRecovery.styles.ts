import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'

const LOGO = 16
const OVERLAP = 10

export const magicWalletCloudBackupStyles = StyleSheet.create({
  picture: { left: calcDesignSize(216) },
  // Wider than the text column, so that the longest text fits on one line.
  headline: { marginRight: calcDesignSize(-24) },
  unknown: { width: '100%', height: calcDesignSize(200), borderRadius: calcDesignSize(13) },
  status: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_10') },
  nextStatus: { marginTop: space('spacing_20') },
  statusTexts: { flex: 1, gap: calcDesignSize(2) },
  details: { gap: space('spacing_16') },
  split: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  detailsBadge: { paddingVertical: space('spacing_4') },
  detail: { gap: space('spacing_4') },
  withLogo: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8'), flexShrink: 1 },
  logos: { flexDirection: 'row', alignItems: 'center' },
  logo: { borderRadius: calcDesignSize(LOGO / 2), backgroundColor: colors['primary-white'] },
  coveringLogo: { marginLeft: -calcDesignSize(OVERLAP) },
  address: { ...figureFont, flexShrink: 1 },
  end: { height: calcDesignSize(96) },
})
