import { Extrapolation, interpolate, type SharedValue } from 'react-native-reanimated'

/** The header has collapsed when the page is scrolled this far, in points. */
export const COLLAPSE_DISTANCE = 140

/** A value between its two ends, by how far the header has collapsed. */
export function collapsing(scrollY: SharedValue<number>, expanded: number, collapsed: number) {
  'worklet'
  return interpolate(scrollY.get(), [0, COLLAPSE_DISTANCE], [expanded, collapsed], Extrapolation.CLAMP)
}
