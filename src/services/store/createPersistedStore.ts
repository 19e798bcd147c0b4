import { create, type StateCreator } from 'zustand'
import { createJSONStorage, persist, type PersistOptions } from 'zustand/middleware'
import { secureStorage } from '@/services/storage/secureStorage'
import { createSelectors } from './createSelectors'

const adapter = {
  getItem: (name: string) => secureStorage.get(name) || null,
  setItem(name: string, text: string) {
    // Most changes are in the part that is not kept, and encrypting costs a frame of what moves on the screen.
    if (secureStorage.get(name) !== text) secureStorage.set(name, text)
  },
  removeItem: (name: string) => secureStorage.remove(name),
}

type Options<State extends object> = Omit<PersistOptions<State, Partial<State>>, 'name' | 'storage'>

/**
 * A state store that keeps its saved part in the encrypted store under `name` and reads it back while its
 * module loads, so that the first screen already sees it. An entry that cannot be read counts as absent.
 *
 *     export const useThingStore = createPersistedStore<ThingState>()('thing-storage', set => ({ ... }))
 */
export const createPersistedStore =
  <State extends object>() =>
  (name: string, initializer: StateCreator<State>, options: Options<State> = {}) =>
    createSelectors(
      create<State>()(
        persist(initializer, {
          ...options,
          name,
          storage: createJSONStorage<Partial<State>>(() => adapter),
        }),
      ),
    )
