import type { KeyValueStore } from './contract'

type OpenStore = Omit<KeyValueStore, 'close'>

const closedStore: OpenStore = {
  get: () => undefined,
  set() {},
  remove() {},
  clear() {},
  contains: () => false,
  getAllKeys: () => [],
}

/** Adds `close` to a store. A closed store is empty and ignores writes. */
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
      // Closes the store first, so that it is closed even if `clear` throws.
      store = closedStore
      if (isEmptied) last.clear()
    },
  }
}
