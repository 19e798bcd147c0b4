import { useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { Text } from '../primitives/Text'

/** All sizes are in layout points: the component does not scale them. */
interface ProgressBarDotsProps {
  /** The bar has one more dot than it has steps. */
  steps: number
  /** From 0 to `steps`. Fractions are allowed. */
  currentStep: number
  width: number
  height: number
  dotDiameter?: number
  withDots?: boolean
  /** One label per dot. */
  ranges?: string[]
  stepToStepAnimationDuration?: number
  backgroundBarStyle?: StyleProp<ViewStyle>
  filledBarStyle?: StyleProp<ViewStyle>
  /** Style of the frame that clips the filled bar. */
  filledBarContainerStyle?: StyleProp<ViewStyle>
  backgroundDotStyle?: StyleProp<ViewStyle>
  filledDotStyle?: StyleProp<ViewStyle>
  rangeTextStyle?: StyleProp<TextStyle>
  rangeTextContainerWidth?: number
  CustomizedFilledBar?: ReactNode
  CustomizableDot?: ReactNode
}

/** A bar that fills to the current step. Each dot pops when the bar reaches it. */
export function ProgressBarDots(props: ProgressBarDotsProps) {
  const { steps, currentStep, width, height, dotDiameter = 12, withDots = true, ranges } = props
  const { stepToStepAnimationDuration: duration = 1000 } = props
  const size = { width, height }

  const progress = useSharedValue(0)
  useEffect(() => {
    progress.set(withTiming(currentStep / steps, { duration }))
  }, [progress, currentStep, steps, duration])
  const filled = useAnimatedStyle(
    () => ({ transform: [{ translateX: (progress.get() - 1) * width }] }),
    [progress, width],
  )

  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={steps}
      aria-valuenow={currentStep}
      style={[styles.emptyBar, props.backgroundBarStyle, size]}
    >
      <View style={[styles.clip, props.filledBarContainerStyle, size]}>
        <Animated.View style={[styles.filled, props.filledBarStyle, size, filled]}>
          {props.CustomizedFilledBar}
        </Animated.View>
      </View>
      {(withDots || ranges) &&
        Array.from({ length: steps + 1 }, (_, index) => (
          <View
            key={index}
            style={[
              styles.place,
              {
                width: dotDiameter,
                height: dotDiameter,
                left: (index / steps) * (width - dotDiameter),
                top: (height - dotDiameter) / 2,
              },
            ]}
          >
            {withDots && (
              <Dot {...props} diameter={dotDiameter} duration={duration} isReached={index <= currentStep} />
            )}
            {ranges && <Label {...props} text={ranges[index]} dotDiameter={dotDiameter} />}
          </View>
        ))}
    </View>
  )
}

interface DotProps extends ProgressBarDotsProps {
  diameter: number
  duration: number
  isReached: boolean
}

function Dot({
  diameter,
  duration,
  isReached,
  backgroundDotStyle,
  filledDotStyle,
  CustomizableDot,
}: DotProps) {
  const scale = useSharedValue(isReached ? 1 : 0)
  const wasReached = useRef(isReached)
  useEffect(() => {
    if (wasReached.current === isReached) return
    wasReached.current = isReached
    const pop = withSequence(withTiming(1.33, { duration: 500 }), withTiming(1, { duration: 200 }))
    scale.set(isReached ? withDelay(duration * 0.9, pop) : withTiming(0, { duration: 200 }))
  }, [scale, isReached, duration])
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }), [scale])

  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 }
  return (
    <View style={[styles.emptyDot, backgroundDotStyle, circle]}>
      <Animated.View style={[styles.filled, filledDotStyle, circle, scaled]}>{CustomizableDot}</Animated.View>
    </View>
  )
}

interface LabelProps extends ProgressBarDotsProps {
  text?: string
  dotDiameter: number
}

function Label({ text, dotDiameter, rangeTextContainerWidth = 40, rangeTextStyle }: LabelProps) {
  const centred = { width: rangeTextContainerWidth, left: (dotDiameter - rangeTextContainerWidth) / 2 }
  return (
    <View style={[styles.label, centred]}>
      <Text color="white" textAlign="center" style={rangeTextStyle}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  emptyBar: { backgroundColor: '#777777' },
  clip: { overflow: 'hidden' },
  filled: { backgroundColor: 'white' },
  place: { position: 'absolute' },
  emptyDot: { backgroundColor: '#777777' },
  label: { position: 'absolute', bottom: -25 },
})
