import type { KeyValueStore } from './contract'

export interface FallbackStore extends Omit<KeyValueStore, 'set'> {
  /** Returns whether the text was written to the device. If not, it is kept in memory until the app restarts. */
  set(key: string, text: string): boolean
}

/**
 * Keeps the app working on a full disk, when every write fails. A failed change is kept in memory, and written together
 * with the next change for which there is space. The entries with `priorityKeys` are written before all others: while
 * one of them waits, nothing else is written.
 */
export function withMemoryFallback(store: KeyValueStore, priorityKeys: string[] = []): FallbackStore {
  /** The changes that could not be written. Undefined stands for an entry that could not be removed from the device. */
  const unwritten = new Map<string, string | undefined>()

  const get = (key: string) => (unwritten.has(key) ? unwritten.get(key) : store.get(key))
  const contains = (key: string) => get(key) !== undefined

  function remove(key: string) {
    unwritten.delete(key)
    store.remove(key)
    // On a phone, removing an entry needs free storage too, and fails without an error.
    if (store.contains(key)) unwritten.set(key, undefined)
  }

  return {
    get,
    contains,
    remove,
    set(key, text) {
      unwritten.set(key, text)
      try {
        for (const name of new Set([...priorityKeys, key, ...unwritten.keys()])) {
          const value = unwritten.get(name)
          if (value !== undefined) {
            store.set(name, value)
            unwritten.delete(name)
          } else if (unwritten.has(name)) remove(name)
        }
      } catch {
        // There is no space for this entry, so the ones after it wait too.
      }
      return !unwritten.has(key)
    },
    clear() {
      unwritten.clear()
      store.clear()
    },
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...unwritten.keys()])].filter(contains),
    close(isEmptied) {
      unwritten.clear()
      store.close(isEmptied)
    },
  }
}
