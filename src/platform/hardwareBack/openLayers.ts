import { createEmitter } from '../createEmitter'

const listeners = createEmitter()
let count = 0

/** The sheets and dialogs that lie over the page at the moment. */
export const openLayers = {
  areAny: () => count > 0,
  /** Gives what takes the layer away again. */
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
