import { useEffect } from 'react'
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { fillStyle, PAGE_TIME } from './fillStyle'

export interface RunningFillProps {
  /** Final width, already scaled. */
  width: number
  onEnd: () => void
}

/** The bar is also the timer of the page, so it runs even if the user has turned animations off. */
export function RunningFill({ width, onEnd }: RunningFillProps) {
  const reached = useSharedValue(0)
  const reachedStyle = useAnimatedStyle(() => ({ width: reached.get() }))

  useEffect(() => {
    const timing = { duration: PAGE_TIME, reduceMotion: ReduceMotion.Never }
    reached.set(
      withTiming(width, timing, isFinished => {
        if (isFinished) scheduleOnRN(onEnd)
      }),
    )
    return () => cancelAnimation(reached)
  }, [reached, width, onEnd])

  return <Animated.View style={[fillStyle, reachedStyle]} />
}
