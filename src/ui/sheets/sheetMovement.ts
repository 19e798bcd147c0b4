import { Easing } from 'react-native-reanimated'

/** How sheets open and close. */
export const sheetMovement = { duration: 700, easing: Easing.out(Easing.exp) }
