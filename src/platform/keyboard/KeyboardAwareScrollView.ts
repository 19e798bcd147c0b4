import type { ComponentType } from 'react'
import { KeyboardAwareScrollView as AwareScrollView } from 'react-native-keyboard-controller'
import type { KeyboardAwareScrollViewProps } from './contract'

/** Scrolls the focused field into view above the keyboard. */
export const KeyboardAwareScrollView = AwareScrollView as ComponentType<KeyboardAwareScrollViewProps>
