/** Browsers tell of gestures by themselves, so that the library for them can wait until a page has some. */
export { View as GestureRoot } from 'react-native'
