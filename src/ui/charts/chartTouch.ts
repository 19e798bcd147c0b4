import { useState } from 'react'
import { useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** Index of the chart point under the finger, or -1 if there is none. A shared value changes without a React render. */
export type ChartTouch = SharedValue<number>

/** Call it in the component that renders both the chart and the texts that depend on the touched point. */
export const useChartTouch = (): ChartTouch => useSharedValue(-1)

/**
 * Renders its component again for every point that the finger reaches. So call it only in the small component that
 * shows the touched value, and not in the one that renders the chart.
 */
export function useTouchedIndex(touch: ChartTouch) {
  const [index, setIndex] = useState(-1)
  useAnimatedReaction(
    () => touch.get(),
    (current, previous) => {
      if (current !== previous) scheduleOnRN(setIndex, current)
    },
    [touch],
  )
  return index
}
