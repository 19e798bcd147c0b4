import { createEmitter } from '@/platform/createEmitter'
import type { KeyboardHidden, KeyboardShown } from './contract'

/** Browsers send no keyboard events. Only component tests emit these. */
export const browserKeyboard = {
  show: createEmitter<KeyboardShown>(),
  hide: createEmitter<KeyboardHidden>(),
}
