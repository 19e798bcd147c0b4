import { createEmitter } from '@/platform/createEmitter'
import type { KeyboardHidden, KeyboardShown } from './contract'

/** A browser tells nothing of its keyboard, so only component tests emit these events. */
export const browserKeyboard = {
  show: createEmitter<KeyboardShown>(),
  hide: createEmitter<KeyboardHidden>(),
}
