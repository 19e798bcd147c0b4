import type { KeyValueStore } from './contract'

/** Adds the end of a store: from then on it takes nothing. */
export function closable(store: Omit<KeyValueStore, 'close'>): KeyValueStore {
  let isClosed = false
  return {
    ...store,
    set(key, text) {
      if (!isClosed) store.set(key, text)
    },
    close() {
      isClosed = true
      store.clear()
    },
  }
}
