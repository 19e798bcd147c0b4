import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

const height = calcDesignSize(184)

/** Number of rows above and below the selected one. */
export const rowsAbove = 2

export const rowHeight = height / (2 * rowsAbove + 1)

export const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', justifyContent: 'center', height },
  mark: {
    position: 'absolute',
    top: rowsAbove * rowHeight,
    left: 0,
    right: 0,
    height: rowHeight,
    borderRadius: calcDesignSize(8),
    backgroundColor: colors['grey-20'],
  },
  wheel: { flexGrow: 0, height },
  /** Otherwise, dragging a wheel with the mouse would select its text. */
  row: { height: rowHeight, justifyContent: 'center', userSelect: 'none' },
})
