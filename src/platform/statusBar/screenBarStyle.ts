import { createEmitter } from '@/platform/createEmitter'

let style: 'light' | 'dark' = 'dark'
const changes = createEmitter()

/** iPhones ask the screen in front for the style of the status bar. The navigators pass this one to every screen. */
export const screenBarStyle = {
  get: () => style,
  set(next: typeof style) {
    style = next
    changes.emit()
  },
  subscribe: changes.subscribe,
}
