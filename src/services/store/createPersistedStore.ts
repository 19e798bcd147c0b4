import { create, type StateCreator } from 'zustand'
import { createJSONStorage, persist, type PersistOptions } from 'zustand/middleware'
import { secureStorage } from '@/services/storage/secureStorage'
import { createSelectors } from './createSelectors'

const adapter = {
  getItem: (name: string) => secureStorage.get(name) || null,
  setItem(name: string, text: string) {
    // Most changes don't affect the stored part. Encrypting it each time would make animations drop frames.
    if (secureStorage.get(name) !== text) secureStorage.set(name, text)
  },
  removeItem: (name: string) => secureStorage.remove(name),
}

/**
 * The `merge` option for a store whose `isFetched` tells whether this run has had a response. Data that is absent may
 * have been added on another device since the last run.
 */
export const mergeUnfetched = <State extends object>(stored: unknown, store: State): State => ({
  ...store,
  ...(stored as Partial<State>),
  isFetched: false,
})

type Options<State extends object> = Omit<PersistOptions<State, Partial<State>>, 'name' | 'storage'>

/**
 * Makes a store that saves its state in the encrypted storage, under `name`. It reads the saved state while its module
 * loads, so that the first screen already has it. An entry that can't be read is ignored.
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
