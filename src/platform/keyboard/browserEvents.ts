import { createListeners } from '@/platform/listeners'
import type { KeyboardHidden, KeyboardShown } from './contract'

/** A browser tells nothing of its keyboard, so only component tests emit these events. */
export const browserKeyboard = {
  show: createListeners<KeyboardShown>(),
  hide: createListeners<KeyboardHidden>(),
}
