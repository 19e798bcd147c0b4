import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { mainPanelHeight } from './PageFooter.styles'

export const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1, overflow: 'hidden' },
  /** The area below the row of a modal page. It contains the floating header, which would otherwise cover that row. */
  underModalRow: { flex: 1 },
  body: { backgroundColor: colors['primary-grey'], flex: 1 },
  withoutBackground: { backgroundColor: 'transparent' },
  // The header doesn't become lower on a narrow screen.
  underHeader: { paddingTop: Math.max(calcDesignSize(58), 58) },
  fade: {
    bottom: 0,
    height: mainPanelHeight + calcDesignSize(24),
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  /** At least as high as the page, if the screen's `contentContainerStyle` lets the container grow. */
  column: { flexGrow: 1 },
  /**
   * For a page that does not scroll: it fills the rest of the page. A list inside then scrolls by itself, and renders
   * only the rows near the visible ones.
   */
  fillRest: { flex: 1 },
  margins: { marginHorizontal: calcDesignSize(16) },
})
