import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CellSeparator } from '../rows/CellSeparator'
import { calcDesignSize, colors } from '../tokens'

interface CardRowProps {
  isFirst: boolean
  isLast: boolean
  children: ReactNode
}

/**
 * A row of a long list. Together with its neighbours, it looks like a card. The cell inside needs the style
 * `cellInRow`.
 */
export const CardRow = ({ isFirst, isLast, children }: CardRowProps) => (
  <View style={[styles.row, isFirst && styles.first, isLast && styles.last]}>
    {children}
    {!isLast && <CellSeparator style={styles.separator} />}
  </View>
)

const radius = calcDesignSize(20)
const line = Math.max(calcDesignSize(0.5), StyleSheet.hairlineWidth)

const styles = StyleSheet.create({
  // Every row has the same height, with or without a border of the card. The list ignores a difference of one pixel, so
  // the next row would cover the border.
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
  // A row can end between two pixels, and the next row would then cover a line at the very edge.
  separator: { position: 'absolute', right: 0, bottom: 1 },
  // The padding belongs to the cell, so that users can press there too. A white background would cover the card's
  // corners.
  cell: { paddingVertical: calcDesignSize(16) - line, backgroundColor: 'transparent' },
})

export const cellInRow = styles.cell
