import { useQueryClient } from '@tanstack/react-query'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import type { Ask } from '@/services/query/joined'
import type { QueryName } from '@/services/query/queryNames'
import { useCardOnboardingStore } from '../cards/cardOnboardingStore'
import { useKycStore } from '../identity/kycStore'
import { useWalletStore } from '../linked-wallets/linkedWalletStore'

/** Something that a way on hangs on. Right after the first login it can be still to come, or was refused. */
export interface Answer {
  isKnown: boolean
  ask: Ask<unknown>
}

/** Several as one, of which only those are asked for that are missing. */
export const allOf = (...answers: Answer[]): Answer => ({
  isKnown: answers.every(({ isKnown }) => isKnown),
  ask: how => Promise.all(answers.filter(({ isKnown }) => !isKnown).map(({ ask }) => ask(how))),
})

export function useFlagsAnswer(): Answer {
  const { isKnown, refetch } = useFeatureFlags()
  return { isKnown, ask: refetch }
}

export const useKycAnswer = (): Answer => ({
  isKnown: useKycStore.use.isFetched(),
  ask: how => useKycStore.getState().fetchKycInfo(how),
})

export const useCardStatusAnswer = (): Answer => ({
  isKnown: useCardOnboardingStore.use.isFetched(),
  ask: how => useCardOnboardingStore.getState().fetchCardOnboardingStatus(how),
})

const linkedWallets: [QueryName] = ['userExternalCryptoWallets']

/** Which wallets are linked. The home keeps what is answered. */
export function useLinkedWalletsAnswer(): Answer {
  const client = useQueryClient()
  return {
    isKnown: useWalletStore.use.userWallets() !== null,
    ask: () => client.refetchQueries({ queryKey: linkedWallets }),
  }
}
