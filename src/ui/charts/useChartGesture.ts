import { Gesture } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'
import { lightImpact } from '@/platform/haptics'
import type { ChartTouch } from './chartTouch'
import { nearestIndex, type Place } from './linePath'

/** How long the finger must rest, in milliseconds. Users who scroll the page move their finger earlier. */
const RESTING = 120
/** How far the finger must move sideways, in layout points. */
const SIDEWAYS = 6

/**
 * A finger that rests on the chart or moves sideways selects points. A finger that moves up or down scrolls the page.
 */
export function useChartGesture(places: readonly Place[], touch: ChartTouch) {
  const follow = ({ x }: { x: number }) => {
    'worklet'
    touch.set(nearestIndex(places, x))
  }
  const following = () =>
    Gesture.Pan()
      .onStart(event => {
        follow(event)
        scheduleOnRN(lightImpact)
      })
      .onUpdate(follow)
      .onEnd(() => {
        touch.set(-1)
        scheduleOnRN(lightImpact)
      })
  return Gesture.Race(
    following().activateAfterLongPress(RESTING),
    following().activeOffsetX([-SIDEWAYS, SIDEWAYS]).failOffsetY([-SIDEWAYS, SIDEWAYS]),
  )
}
