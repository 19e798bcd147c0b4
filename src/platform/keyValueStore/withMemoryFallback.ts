import type { KeyValueStore } from './contract'

export interface FallbackStore extends Omit<KeyValueStore, 'set'> {
  /** Returns whether the text was written to the device. If not, it is kept in memory until the app restarts. */
  set(key: string, text: string): boolean
}

/**
 * Keeps the app working when the device has no free storage and every write fails. A failed change is kept in memory,
 * and written together with the next change for which there is room. The entries named in `first` are written before
 * all others: while one of them waits, nothing else is written.
 */
export function withMemoryFallback(store: KeyValueStore, first: string[] = []): FallbackStore {
  /** The changes that could not be written. Undefined stands for an entry that could not be removed from the device. */
  const refused = new Map<string, string | undefined>()

  const get = (key: string) => (refused.has(key) ? refused.get(key) : store.get(key))
  const contains = (key: string) => get(key) !== undefined

  function remove(key: string) {
    refused.delete(key)
    store.remove(key)
    // On a phone, removing an entry needs free storage too, and fails without an error.
    if (store.contains(key)) refused.set(key, undefined)
  }

  return {
    get,
    contains,
    remove,
    set(key, text) {
      refused.set(key, text)
      try {
        for (const name of new Set([...first, key, ...refused.keys()])) {
          const waiting = refused.get(name)
          if (waiting !== undefined) {
            store.set(name, waiting)
            refused.delete(name)
          } else if (refused.has(name)) remove(name)
        }
      } catch {
        // There is no room for this entry, so the ones after it wait too.
      }
      return !refused.has(key)
    },
    clear() {
      refused.clear()
      store.clear()
    },
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...refused.keys()])].filter(contains),
    close(isEmptied) {
      refused.clear()
      store.close(isEmptied)
    },
  }
}
