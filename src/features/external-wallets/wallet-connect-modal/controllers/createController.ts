import { useStore } from 'zustand'
import { createStore } from 'zustand/vanilla'

/**
 * A store that the whole modal shares, whichever screen shows it. `state` has the current values. A component that
 * reads them with `useSnapshot` renders again after every change.
 */
export function createController<State extends object>(initial: State) {
  const store = createStore<State>()(() => initial)
  return {
    get state() {
      return store.getState()
    },
    set: (change: Partial<State>) => store.setState(change),
    subscribe: (listener: (state: State, last: State) => void) => store.subscribe(listener),
    useSnapshot: () => useStore(store),
  }
}
