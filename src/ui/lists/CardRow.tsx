import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CellSeparator } from '../rows/CellSeparator'
import { calcDesignSize, colors } from '../tokens'

interface CardRowProps {
  isFirst: boolean
  isLast: boolean
  children: ReactNode
}

/** A row of a long list, which together with its neighbours looks like a card. Its cell takes `cellInRow`. */
export const CardRow = ({ isFirst, isLast, children }: CardRowProps) => (
  <View style={[styles.row, isFirst && styles.first, isLast && styles.last]}>
    {children}
    {!isLast && <CellSeparator style={styles.separator} />}
  </View>
)

const radius = calcDesignSize(20)
const line = Math.max(calcDesignSize(0.5), StyleSheet.hairlineWidth)

const styles = StyleSheet.create({
  // Every row has the same height, with an edge of its card or without: the list takes no notice of a pixel, and
  // the next row would cover the edge.
  row: {
    backgroundColor: colors['primary-white'],
    borderColor: colors['grey-20'],
    borderLeftWidth: line,
    borderRightWidth: line,
    paddingVertical: line,
  },
  first: {
    borderTopWidth: line,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    paddingTop: 0,
  },
  last: {
    borderBottomWidth: line,
    borderBottomLeftRadius: radius,
    borderBottomRightRadius: radius,
    paddingBottom: 0,
  },
  // Rows end between two points of the screen, and the next one would cover a line at the very edge.
  separator: { position: 'absolute', right: 0, bottom: 1 },
  // The space around a cell can be pressed too. A white ground would cover the card's corners.
  cell: { paddingVertical: calcDesignSize(16) - line, backgroundColor: 'transparent' },
})

export const cellInRow = styles.cell
