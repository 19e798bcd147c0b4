import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

/** The space that keeps the content below the floating header. It doesn't shrink on a narrow screen. */
export function spaceUnderHeader(topInset: number) {
  const headerHeight = Platform.OS === 'ios' ? 53 + topInset : 60
  return Math.max(calcDesignSize(headerHeight), headerHeight)
}

/** The space that lets the last card scroll above the floating tab bar. */
export const spaceAboveTabBar = (bottomInset: number) => bottomInset + calcDesignSize(52)

export const homeStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  content: { paddingHorizontal: calcDesignSize(16) },
  section: { marginTop: calcDesignSize(24) },
  // The cards are positioned absolutely. When the stack expands, they cover the content below.
  notifications: {
    width: '100%',
    marginTop: calcDesignSize(12),
    marginBottom: calcDesignSize(19),
    zIndex: 1,
  },
})
