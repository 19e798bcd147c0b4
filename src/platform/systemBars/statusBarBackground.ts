import { createEmitter } from '@/platform/createEmitter'

let colour: string | undefined
const changes = createEmitter()

/**
 * The background colour that a page has set for the status bar. The app draws it itself, because Android no longer
 * does.
 */
export const statusBarBackground = {
  get: () => colour,
  set(next: string) {
    colour = next
    changes.emit()
  },
  subscribe: changes.subscribe,
}
