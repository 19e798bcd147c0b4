/** Dragging and swiping work only inside this component. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
