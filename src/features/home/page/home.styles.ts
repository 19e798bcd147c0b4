import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

/** Keeps the content clear of the header that floats over it, and is no lower on a narrow screen. */
export function spaceUnderHeader(topInset: number) {
  const headerHeight = Platform.OS === 'ios' ? 53 + topInset : 60
  return Math.max(calcDesignSize(headerHeight), headerHeight)
}

/** Lets the last card clear the floating tab bar. */
export const spaceAboveTabBar = (bottomInset: number) => bottomInset + calcDesignSize(52)

export const homeStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  content: { paddingHorizontal: calcDesignSize(16) },
  section: { marginTop: calcDesignSize(24) },
  // The stacked cards take no room of their own, and lie over what follows once they are spread.
  notifications: {
    width: '100%',
    marginTop: calcDesignSize(12),
    marginBottom: calcDesignSize(19),
    zIndex: 1,
  },
})
