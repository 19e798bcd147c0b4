import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize } from '../tokens'
import type { Place } from './linePath'

/** A label at one point of the chart. It stays there while the finger moves. */
export interface ChartLabel {
  /** Index of the point that the label belongs to. */
  index: number
  side: 'above' | 'below'
  content: ReactNode
}

interface PinnedLabelProps extends ChartLabel {
  place?: Place
  area: { width: number; height: number }
}

/** Shifts the label towards the middle when its point is near an edge, so that the edge never cuts it off. */
export function PinnedLabel({ side, content, place, area }: PinnedLabelProps) {
  if (!place) return null
  const beside = side === 'above' ? { bottom: area.height - place.y + GAP } : { top: place.y + GAP }
  return (
    <View style={[styles.line, beside]}>
      <View style={{ flexGrow: place.x }} />
      {content}
      <View style={{ flexGrow: area.width - place.x }} />
    </View>
  )
}

const GAP = calcDesignSize(4)

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', pointerEvents: 'none' },
})
