import type { KeyValueStore } from './contract'

type OpenStore = Omit<KeyValueStore, 'close'>

const nothing: OpenStore = {
  get: () => undefined,
  set() {},
  remove() {},
  clear() {},
  contains: () => false,
  getAllKeys: () => [],
}

/** Adds the end of a store: from then on it is empty and takes nothing. */
export function closable(given: OpenStore): KeyValueStore {
  let store = given
  return {
    get: key => store.get(key),
    set: (key, text) => store.set(key, text),
    remove: key => store.remove(key),
    clear: () => store.clear(),
    contains: key => store.contains(key),
    getAllKeys: () => store.getAllKeys(),
    close(isEmptied = true) {
      const last = store
      // Also when it cannot be emptied.
      store = nothing
      if (isEmptied) last.clear()
    },
  }
}
