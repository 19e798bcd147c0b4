import { useState } from 'react'
import { useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** The point of a chart under the finger, by its index; -1 while there is none. It moves without React. */
export type ChartTouch = SharedValue<number>

/** Made by whoever shows the chart and what follows it. */
export const useChartTouch = (): ChartTouch => useSharedValue(-1)

/** For the one text that tells of the touched point: it alone is drawn anew while the finger moves. */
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
