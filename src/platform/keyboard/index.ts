import { KeyboardController, KeyboardEvents, KeyboardProvider } from 'react-native-keyboard-controller'
import { navigationBar } from '@/platform/systemBars/navigationBar'
import type { Keyboard, KeyboardRootComponent } from './contract'

export const keyboard: Keyboard = {
  dismiss: () => void KeyboardController.dismiss(),
  onShow(listener) {
    // Android measures the keyboard from the bottom of the window, but the app ends above the navigation bar.
    const subscription = KeyboardEvents.addListener('keyboardWillShow', ({ height, duration }) =>
      listener({ height: height - navigationBar.height, duration }),
    )
    return () => subscription.remove()
  },
  onHide(listener) {
    const subscription = KeyboardEvents.addListener('keyboardWillHide', listener)
    return () => subscription.remove()
  },
}

/** Provides the keyboard's height to all components inside it. */
export const KeyboardRoot: KeyboardRootComponent = KeyboardProvider
