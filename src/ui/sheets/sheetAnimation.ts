import { Easing, ReduceMotion } from 'react-native-reanimated'

/** Duration and easing of sheets that open and close. */
export const sheetAnimation = { duration: 700, easing: Easing.out(Easing.exp) }

/**
 * For `overrideReduceMotion` of every sheet. If users have turned animations off, an animation takes no time, and the
 * library misses its end. The sheet could then not be closed.
 */
export const ignoreReduceMotion = ReduceMotion.Never
