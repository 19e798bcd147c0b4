import { Easing, ReduceMotion } from 'react-native-reanimated'

/** How sheets open and close. */
export const sheetAnimation = { duration: 700, easing: Easing.out(Easing.exp) }

/**
 * For `overrideReduceMotion` of every sheet. The library misses the end of a movement that takes no time, so
 * where people have turned animations off a sheet could not be closed.
 */
export const ignoreReduceMotion = ReduceMotion.Never
