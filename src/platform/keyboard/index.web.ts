import { Fragment } from 'react'
import { Keyboard as PageKeyboard } from 'react-native'
import { browserKeyboard } from './browserEvents'
import type { Keyboard, KeyboardRootComponent } from './contract'

export const keyboard: Keyboard = {
  dismiss: () => PageKeyboard.dismiss(),
  onShow: browserKeyboard.show.subscribe,
  onHide: browserKeyboard.hide.subscribe,
}

export const KeyboardRoot: KeyboardRootComponent = Fragment
