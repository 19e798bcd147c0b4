/** Everything that is dragged or swiped lies in it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
