import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Svg, Defs, LinearGradient, Rect, Stop } from '@/platform/svg'
import { colors, windowWidth } from '@/ui/tokens'

const COLUMNS = 13
const width = windowWidth - 64
const height = 0.325 * width
const pitch = width / COLUMNS
const baseline = 0.83 * height
const columns = Array.from({ length: COLUMNS }, (_, index) => index)

/** An illustration of growing savings. It does not show real data. */
export function PotentialEarningsChart() {
  const gradient = useId()
  return (
    <View style={styles.chart} aria-hidden>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors['grey-30']} />
            <Stop offset="1" stopColor={colors['primary-white']} />
          </LinearGradient>
        </Defs>
        {columns.map(column => (
          <Rect
            key={column}
            x={column * pitch}
            y={baseline}
            width={0.9 * pitch}
            height={height - baseline}
            rx={4}
            fill={`url(#${gradient})`}
          />
        ))}
      </Svg>
      {columns.slice(1).map(column => (
        <Animated.View
          key={column}
          style={[
            styles.bar,
            { left: column * pitch, height: ((7 * column) / 106) * height },
            { ...growing, animationDelay: 50 * (column - 1) },
          ]}
        />
      ))}
    </View>
  )
}

const growing = {
  animationName: { from: { transform: [{ scaleY: 0 }] }, to: { transform: [{ scaleY: 1 }] } },
  animationDuration: 500,
  // Hides a bar until its own animation starts.
  animationFillMode: 'backwards',
} as const

const styles = StyleSheet.create({
  chart: { width, height },
  bar: {
    position: 'absolute',
    bottom: height - baseline,
    width: 0.9 * pitch,
    borderRadius: 4,
    backgroundColor: colors['green-40'],
    transformOrigin: 'bottom',
  },
})
