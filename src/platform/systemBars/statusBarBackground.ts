import { createEmitter } from '@/platform/createEmitter'

let colour: string | undefined
const changes = createEmitter()

/** What a page has asked to lie under the signs of the status bar: Android itself paints nothing there any more. */
export const statusBarBackground = {
  get: () => colour,
  set(next: string) {
    colour = next
    changes.emit()
  },
  subscribe: changes.subscribe,
}
