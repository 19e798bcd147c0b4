import type { KeyValueStore } from './contract'

export interface RoomyStore extends Omit<KeyValueStore, 'set'> {
  /** Tells whether it is written. Otherwise it is only known until the app starts anew. */
  set(key: string, text: string): boolean
}

/**
 * A full device refuses every change, which may shut nobody out: what it has refused is kept in memory. While one of the
 * `first` entries waits for room, nothing else is written.
 */
export function withoutRoom(store: KeyValueStore, first: string[] = []): RoomyStore {
  /** Without a text: what still lies on the device and counts as removed. */
  const refused = new Map<string, string | undefined>()

  const get = (key: string) => (refused.has(key) ? refused.get(key) : store.get(key))
  const contains = (key: string) => get(key) !== undefined

  return {
    get,
    contains,
    set(key, text) {
      refused.set(key, text)
      try {
        for (const name of [...first, key]) {
          const waiting = refused.get(name)
          if (waiting === undefined) continue
          store.set(name, waiting)
          refused.delete(name)
        }
        return true
      } catch {
        return false
      }
    },
    remove(key) {
      refused.delete(key)
      store.remove(key)
      // A phone writes down that something is gone, and says nothing when there is no room for that.
      if (store.contains(key)) refused.set(key, undefined)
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
