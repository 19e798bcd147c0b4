import { Gesture } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'
import { lightImpact } from '@/platform/haptics'
import type { ChartTouch } from './chartTouch'
import { nearestIndex, type Place } from './linePath'

/** How long the finger must rest, in milliseconds. Users who scroll the page move their finger earlier. */
const REST_TIME = 120
/** How far the finger must move sideways, in layout points. */
const SIDEWAYS_DISTANCE = 6

/**
 * A finger that rests on the chart or moves sideways selects points. A finger that moves up or down scrolls the page.
 */
export function useChartGesture(places: readonly Place[], touch: ChartTouch) {
  const selectNearestPoint = ({ x }: { x: number }) => {
    'worklet'
    touch.set(nearestIndex(places, x))
  }
  const createPan = () =>
    Gesture.Pan()
      .onStart(event => {
        selectNearestPoint(event)
        scheduleOnRN(lightImpact)
      })
      .onUpdate(selectNearestPoint)
      .onEnd(() => {
        touch.set(-1)
        scheduleOnRN(lightImpact)
      })
  return Gesture.Race(
    createPan().activateAfterLongPress(REST_TIME),
    createPan()
      .activeOffsetX([-SIDEWAYS_DISTANCE, SIDEWAYS_DISTANCE])
      .failOffsetY([-SIDEWAYS_DISTANCE, SIDEWAYS_DISTANCE]),
  )
}
