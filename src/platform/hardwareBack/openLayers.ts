import { createEmitter } from '../createEmitter'

const listeners = createEmitter()
let count = 0

/** Counts the sheets and dialogs that are open over the page. */
export const openLayers = {
  areAny: () => count > 0,
  /** Returns the function that removes the layer again. */
  add() {
    count += 1
    listeners.emit()
    return () => {
      count -= 1
      listeners.emit()
    }
  },
  onChange: listeners.subscribe,
}
