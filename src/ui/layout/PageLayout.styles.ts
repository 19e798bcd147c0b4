import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { mainPanelHeight } from './PageFooter.styles'

export const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1, overflow: 'hidden' },
  /** Holds the header that floats over the body, which would cover the row of a modal page. */
  underModalRow: { flex: 1 },
  body: { backgroundColor: colors['primary-grey'], flex: 1 },
  withoutGround: { backgroundColor: 'transparent' },
  // The header is no lower on a narrow screen.
  underHeader: { paddingTop: Math.max(calcDesignSize(58), 58) },
  fade: {
    bottom: 0,
    height: mainPanelHeight + calcDesignSize(24),
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  /** As high as the page when the screen lets the container grow. */
  column: { flexGrow: 1 },
  /** On a page that does not scroll: a list inside scrolls by itself, and draws only what is near. */
  asHighAsLeft: { flex: 1 },
  margins: { marginHorizontal: calcDesignSize(16) },
})
