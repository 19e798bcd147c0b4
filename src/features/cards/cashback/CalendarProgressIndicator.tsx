import { useEffect } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

interface CalendarProgressIndicatorProps {
  /** In design points. */
  size?: number
  /** In percent. */
  progress?: number
  strokeWidth?: number
  backgroundColor?: string
  progressColor?: string
  customStyle?: StyleProp<ViewStyle>
}

/** A ring that shows how much of the monthly cashback limit is reached. */
export function CalendarProgressIndicator({
  size = 48,
  progress = 50,
  strokeWidth = 2.5,
  backgroundColor = colors['grey-20'],
  progressColor = colors['blue-50'],
  customStyle,
}: CalendarProgressIndicatorProps) {
  const radius = (size - strokeWidth) / 2
  const length = 2 * Math.PI * radius
  const offset = useSharedValue(length)
  useEffect(() => {
    const way = { duration: 800, easing: Easing.out(Easing.ease) }
    offset.set(withTiming(length * (1 - progress / 100), way))
  }, [offset, length, progress])
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: offset.get() }), [offset])

  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth }
  const box = { width: calcDesignSize(size), height: calcDesignSize(size) }
  return (
    <View style={[styles.box, box, customStyle]}>
      <Svg {...box} viewBox={`0 0 ${size} ${size}`} style={styles.ring}>
        <Circle {...circle} stroke={backgroundColor} />
        <AnimatedCircle
          {...circle}
          stroke={progressColor}
          strokeLinecap="round"
          strokeDasharray={[length]}
          animatedProps={animatedProps}
        />
      </Svg>
      <Icon name="calendar" size={calcDesignSize(size / 2.4)} color={progressColor} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // SVG starts a circle at three o'clock. The rotation moves the start to twelve o'clock.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
})
