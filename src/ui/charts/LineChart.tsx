import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { Svg, Defs, LinearGradient, Path, Stop } from '@/platform/svg'
import type { ChartTouch } from './chartTouch'
import { Crosshair } from './Crosshair'
import {
  areaPath,
  linePath,
  placePoints,
  getMaxAndMinDataPoints,
  type ChartPoint,
  type TimeSpan,
  type ValueRange,
} from './linePath'
import { PinnedLabel, type ChartLabel } from './PinnedLabel'
import { useChartGesture } from './useChartGesture'

interface LineChartProps {
  /** From the earliest to the latest. */
  points: readonly ChartPoint[]
  /** In window points, as the height and the padding. */
  width: number
  height: number
  /** Left free above and below the line. */
  padding: { top: number; bottom: number }
  /** What the height stands for; else from the lowest to the highest point. */
  range?: ValueRange
  /** What the width stands for. Without it the points follow one another in equal steps. */
  span?: TimeSpan
  color: string
  /** Colours the ground under the line, fading towards the bottom. */
  isFilled?: boolean
  labels?: readonly ChartLabel[]
  touch: ChartTouch
}

/** A line through values over time, with a crosshair that follows the finger. */
export function LineChart({
  points,
  width,
  height,
  padding,
  range = getMaxAndMinDataPoints(points),
  span,
  color,
  isFilled = false,
  labels = [],
  touch,
}: LineChartProps) {
  const fade = useId()
  const places = placePoints(points, range, { width, height, padding }, span)
  const gesture = useChartGesture(places, touch)

  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View style={[styles.chart, { width, height }]} testID="line-chart">
        <Svg width={width} height={height}>
          {isFilled && (
            <>
              <Defs>
                <LinearGradient id={fade} x1="0" y1="0" x2="0" y2="1">
                  <Stop offset="0" stopColor={color} stopOpacity={0.3} />
                  <Stop offset="1" stopColor={color} stopOpacity={0} />
                </LinearGradient>
              </Defs>
              <Path d={areaPath(places, height)} fill={`url(#${fade})`} />
            </>
          )}
          <Path d={linePath(places)} stroke={color} strokeWidth={3} strokeLinejoin="round" fill="none" />
        </Svg>
        {labels.map(label => (
          <PinnedLabel key={label.side} {...label} place={places[label.index]} area={{ width, height }} />
        ))}
        <Crosshair places={places} touch={touch} color={color} top={padding.top} />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ chart: { overflow: 'hidden' } })
