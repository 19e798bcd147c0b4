import { createListeners } from '@/platform/listeners'

let colour: string | undefined
const changes = createListeners()

/** What a page has asked to lie under the signs of the status bar: Android itself paints nothing there any more. */
export const statusBarGround = {
  get: () => colour,
  set(next: string) {
    colour = next
    changes.emit()
  },
  subscribe: changes.subscribe,
}
