import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Svg, Defs, LinearGradient, Rect, Stop } from '@/platform/svg'
import type { YieldPoolPerformance } from '@/features/customer/savings/poolsApi'
import { formatDate } from '@/ui/format/dates'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, windowWidth } from '@/ui/tokens'
import { labelledBars, rateBars } from './rateBars'

const GREEN = colors['green-50']
const CHART_HEIGHT = Math.min(230, 0.6 * windowWidth)
const drawing = {
  width: windowWidth - 2 * calcDesignSize(32),
  height: CHART_HEIGHT - 100,
  narrowest: calcDesignSize(20),
  widest: calcDesignSize(32),
}
/** Width of the label with a rate or a month. */
const LABEL = 50

const opacityOf = (isNewest: boolean) => (isNewest ? 1 : 0.5)

/** A pool's rates over time, as bars that grow up from the bottom. */
export function PastPerformanceAnimatedChart({ data }: { data: readonly YieldPoolPerformance[] }) {
  const gradient = useId()
  const bars = rateBars(data, drawing)
  const newest = data.length - 1

  return (
    <View style={styles.chart} testID="past-performance">
      <Animated.View style={[styles.bars, growing]}>
        <Svg width={drawing.width} height={CHART_HEIGHT}>
          <Defs>
            <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={GREEN} />
              <Stop offset="1" stopColor={colors['primary-white']} />
            </LinearGradient>
          </Defs>
          {bars.map((bar, index) => (
            <Rect
              key={index}
              {...bar}
              y={CHART_HEIGHT - bar.height}
              rx={4}
              fill={`url(#${gradient})`}
              opacity={opacityOf(index === newest)}
            />
          ))}
        </Svg>
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, appearing]}>
        {bars.map((bar, index) => (
          <Text
            key={index}
            size={14}
            weight="semi-bold"
            color={GREEN}
            textAlign="center"
            numberOfLines={1}
            style={[
              styles.label,
              styles.rate,
              {
                left: middleOf(bar),
                top: CHART_HEIGHT - bar.height - 25,
                opacity: opacityOf(index === newest),
              },
            ]}
          >
            {`${data[index]!.apy}%`}
          </Text>
        ))}
      </Animated.View>
      {labelledBars(data.length).map(index => (
        <Text
          key={index}
          weight="semi-bold"
          color={colors['grey-50']}
          textAlign="center"
          style={[styles.label, styles.month, { left: middleOf(bars[index]!) }]}
        >
          {formatDate(data[index]!.createdAt, 'MMM')}
        </Text>
      ))}
    </View>
  )
}

/** The left edge of a label that is centred over its bar. */
const middleOf = ({ x, width }: { x: number; width: number }) => x + width / 2 - LABEL / 2

const timing = { animationDuration: 1000, animationTimingFunction: 'ease-in-out' } as const
const growing = {
  ...timing,
  animationName: { from: { transform: [{ scaleY: 0 }] }, to: { transform: [{ scaleY: 1 }] } },
} as const
const appearing = { ...timing, animationName: { from: { opacity: 0 }, to: { opacity: 1 } } } as const

const styles = StyleSheet.create({
  chart: {
    width: drawing.width,
    height: CHART_HEIGHT + 30,
    // The upper part of the chart is empty, so it may overlap what stands above.
    marginTop: calcDesignSize(-40),
    pointerEvents: 'none',
  },
  bars: { height: CHART_HEIGHT, transformOrigin: 'bottom' },
  label: { position: 'absolute', width: LABEL },
  rate: { letterSpacing: -1 },
  month: {
    top: CHART_HEIGHT + 6,
    fontSize: Math.min(16, 0.04 * windowWidth),
    lineHeight: 20,
  },
})
