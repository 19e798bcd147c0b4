import { useEffect } from 'react'
import { PixelRatio, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'
import { Icon } from '../primitives/Icon'
import { colors, type ColorKey } from '../tokens'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

interface AnimatedCircularProgressProps {
  /** In layout points: the component does not scale it. */
  radius?: number
  color?: ColorKey
  /** How much of the ring is filled at the end. Values above 100 count as 100. */
  percentage?: number
  borderWidth?: number
  /** In milliseconds. */
  duration?: number
}

/**
 * An "x" in a ring that fills within `duration`. It tells the user that a message closes by itself once the ring is
 * full.
 */
export function AnimatedCircularProgress({
  radius = 14,
  color = 'blue-50',
  percentage = 0,
  borderWidth = 2,
  duration = 3000,
}: AnimatedCircularProgressProps) {
  const outerRadius = PixelRatio.roundToNearestPixel(radius)
  const ringRadius = outerRadius - borderWidth / 2
  const length = 2 * Math.PI * ringRadius
  const offset = useSharedValue(length)

  useEffect(() => {
    offset.set(withTiming(length * (1 - Math.min(percentage, 100) / 100), { duration }))
  }, [offset, length, percentage, duration])

  const circle = { cx: outerRadius, cy: outerRadius, r: ringRadius, fill: 'none', strokeWidth: borderWidth }
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: offset.get() }), [offset])
  const size = 2 * outerRadius

  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <Icon name="x" size={outerRadius} color={colors['grey-60']} strokeWidth={2.5} />
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...circle} stroke={colors['grey-20']} />
        <AnimatedCircle
          {...circle}
          stroke={colors[color]}
          strokeLinecap="round"
          strokeDasharray={[length]}
          animatedProps={animatedProps}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // SVG starts the stroke at the right. The rotation makes the ring fill from the top.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
})
