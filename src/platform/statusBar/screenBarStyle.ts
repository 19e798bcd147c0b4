import { createEmitter } from '@/platform/createEmitter'

let style: 'light' | 'dark' = 'dark'
const changes = createEmitter()

/**
 * iOS takes the style of the status bar from the visible screen. Therefore the navigators pass this one to every
 * screen.
 */
export const screenBarStyle = {
  get: () => style,
  set(next: typeof style) {
    style = next
    changes.emit()
  },
  subscribe: changes.subscribe,
}
