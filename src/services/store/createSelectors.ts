import type { StoreApi, UseBoundStore } from 'zustand'

type Selectors<State> = { [Key in keyof State]: () => State[Key] }

type StoreWithSelectors<Store> = Store extends { getState: () => infer State }
  ? Store & { use: Selectors<State> }
  : never

/**
 * Adds a hook for each key of the initial state, such as `useUserStore.use.userDetails()`. The component then renders
 * again only when that value changes.
 */
export function createSelectors<Store extends UseBoundStore<StoreApi<object>>>(store: Store) {
  const withSelectors = store as StoreWithSelectors<Store>
  const use: Record<string, () => unknown> = {}
  for (const key of Object.keys(store.getState())) {
    use[key] = () => store(state => state[key as keyof typeof state])
  }
  withSelectors.use = use as typeof withSelectors.use
  return withSelectors
}
