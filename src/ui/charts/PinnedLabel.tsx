import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize } from '../tokens'
import type { Place } from './linePath'

/** Stays at its point while the finger moves. */
export interface ChartLabel {
  /** Of the point. */
  index: number
  side: 'above' | 'below'
  content: ReactNode
}

interface PinnedLabelProps extends ChartLabel {
  place?: Place
  area: { width: number; height: number }
}

/** Leans inwards the nearer its point is to an edge, so that it is never cut. */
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
