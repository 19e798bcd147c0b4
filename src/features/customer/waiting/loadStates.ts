import { useQueryClient } from '@tanstack/react-query'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import type { DedupedFetch } from '@/services/query/createDedupedFetch'
import type { QueryName } from '@/services/query/queryNames'
import { useCardOnboardingStore } from '../cards/cardOnboardingStore'
import { useKycStore } from '../identity/kycStore'
import { useWalletStore } from '../linked-wallets/linkedWalletStore'

/** Something that a way on hangs on. Right after the first login it can be still to come, or was refused. */
export interface LoadState {
  isLoaded: boolean
  load: DedupedFetch<unknown>
}

/** Several as one, of which only those are asked for that are missing. */
export const combineLoadStates = (...answers: LoadState[]): LoadState => ({
  isLoaded: answers.every(({ isLoaded }) => isLoaded),
  load: how => Promise.all(answers.filter(({ isLoaded }) => !isLoaded).map(({ load }) => load(how))),
})

export function useFlagsLoadState(): LoadState {
  const { isLoaded, refetch } = useFeatureFlags()
  return { isLoaded, load: refetch }
}

export const useKycLoadState = (): LoadState => ({
  isLoaded: useKycStore.use.isFetched(),
  load: how => useKycStore.getState().fetchKycInfo(how),
})

export const useCardStatusLoadState = (): LoadState => ({
  isLoaded: useCardOnboardingStore.use.isFetched(),
  load: how => useCardOnboardingStore.getState().fetchCardOnboardingStatus(how),
})

const linkedWallets: [QueryName] = ['userExternalCryptoWallets']

/** Which wallets are linked. The home keeps what is answered. */
export function useLinkedWalletsLoadState(): LoadState {
  const client = useQueryClient()
  return {
    isLoaded: useWalletStore.use.userWallets() !== null,
    load: () => client.refetchQueries({ queryKey: linkedWallets }),
  }
}
