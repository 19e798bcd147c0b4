import { useQueryClient } from '@tanstack/react-query'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import type { DedupedFetch } from '@/services/query/createDedupedFetch'
import type { QueryName } from '@/services/query/queryNames'
import { useCardOnboardingStore } from '../cards/cardOnboardingStore'
import { useKycStore } from '../identity/kycStore'
import { useWalletStore } from '../linked-wallets/linkedWalletStore'

/**
 * Whether data is loaded that decides where a press leads, and how to load it. Right after the first login the request
 * can still be in flight, or can have failed.
 */
export interface LoadState {
  isLoaded: boolean
  load: DedupedFetch<unknown>
}

/** Combines several load states. Its `load` requests only what isn't loaded yet. */
export const combineLoadStates = (...states: LoadState[]): LoadState => ({
  isLoaded: states.every(({ isLoaded }) => isLoaded),
  load: options => Promise.all(states.filter(({ isLoaded }) => !isLoaded).map(({ load }) => load(options))),
})

export function useFlagsLoadState(): LoadState {
  const { isLoaded, refetch } = useFeatureFlags()
  return { isLoaded, load: refetch }
}

export const useKycLoadState = (): LoadState => ({
  isLoaded: useKycStore.use.isFetched(),
  load: options => useKycStore.getState().fetchKycInfo(options),
})

export const useCardStatusLoadState = (): LoadState => ({
  isLoaded: useCardOnboardingStore.use.isFetched(),
  load: options => useCardOnboardingStore.getState().fetchCardOnboardingStatus(options),
})

const linkedWallets: [QueryName] = ['userExternalCryptoWallets']

/** Whether the linked wallets are loaded. `load` only refetches; the home puts the response into the store. */
export function useLinkedWalletsLoadState(): LoadState {
  const client = useQueryClient()
  return {
    isLoaded: useWalletStore.use.userWallets() !== null,
    load: () => client.refetchQueries({ queryKey: linkedWallets }),
  }
}
