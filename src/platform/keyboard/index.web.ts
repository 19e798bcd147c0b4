import { Fragment, type ComponentType } from 'react'
import { Keyboard as PageKeyboard } from 'react-native'
import Animated from 'react-native-reanimated'
import { browserKeyboard } from './browserEvents'
import type { Keyboard, KeyboardAwareScrollViewProps, KeyboardRootComponent } from './contract'

export const keyboard: Keyboard = {
  dismiss: () => PageKeyboard.dismiss(),
  onShow: browserKeyboard.show.subscribe,
  onHide: browserKeyboard.hide.subscribe,
}

export const KeyboardRoot: KeyboardRootComponent = Fragment

/** Browsers scroll to the focused field by themselves. Takes animated scroll handlers, as on phones. */
export const KeyboardAwareScrollView =
  Animated.ScrollView as unknown as ComponentType<KeyboardAwareScrollViewProps>
