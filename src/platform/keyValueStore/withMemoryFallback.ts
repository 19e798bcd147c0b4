import type { KeyValueStore } from './contract'

export interface FallbackStore extends Omit<KeyValueStore, 'set'> {
  /** Tells whether it is written. Otherwise it is only known until the app starts anew. */
  set(key: string, text: string): boolean
}

/**
 * A full device refuses every change, which may shut nobody out: what it has refused is kept in memory, and done with the
 * next change for which there is room. While one of the `first` entries waits, nothing else is written.
 */
export function withMemoryFallback(store: KeyValueStore, first: string[] = []): FallbackStore {
  /** Without a text: what still lies on the device and counts as removed. */
  const refused = new Map<string, string | undefined>()

  const get = (key: string) => (refused.has(key) ? refused.get(key) : store.get(key))
  const contains = (key: string) => get(key) !== undefined

  function remove(key: string) {
    refused.delete(key)
    store.remove(key)
    // A phone writes down that something is gone, and says nothing when there is no room for that.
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
        // No room for this one, nor for those behind it.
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
