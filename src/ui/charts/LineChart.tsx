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
  /** Sorted from the earliest to the latest. */
  points: readonly ChartPoint[]
  /** Width, height and padding are in layout points: the component does not scale them. */
  width: number
  height: number
  /** Free space above and below the line. */
  padding: { top: number; bottom: number }
  /** The values at the bottom and at the top of the chart. Default: the lowest and the highest point. */
  range?: ValueRange
  /** The times at the left and at the right edge. Without it, all points are at equal distances. */
  span?: TimeSpan
  color: string
  /** Fills the area under the line with its colour, which fades out towards the bottom. */
  isFilled?: boolean
  labels?: readonly ChartLabel[]
  touch: ChartTouch
}

/** Draws values over time as a line, with a crosshair that follows the finger. */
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
