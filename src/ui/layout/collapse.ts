import { Extrapolation, interpolate, type SharedValue } from 'react-native-reanimated'

/** The scroll position at which the header is fully collapsed, in layout points. */
export const COLLAPSE_DISTANCE = 140

/** Interpolates between two values, by how far the header has collapsed. */
export function collapsing(scrollY: SharedValue<number>, expanded: number, collapsed: number) {
  'worklet'
  return interpolate(scrollY.get(), [0, COLLAPSE_DISTANCE], [expanded, collapsed], Extrapolation.CLAMP)
}
