import type { CardSignerStatus } from '@/features/customer/cards/cardModel'
import { createPersistedStore } from '@/services/store/createPersistedStore'

export enum WalletCreationStep {
  CreateWallet = 'createWallet',
  CreateBackup = 'createBackup',
  BuildWallet = 'buildWallet',
  CardSigner = 'cardSigner',
}

export enum WalletCreationStatus {
  /** The setup has finished in this run of the app. */
  Idle = 'idle',
  Loading = 'loading',
  /** The last step succeeded. */
  Success = 'success',
  /** The last attempt failed; the next one starts again. */
  Error = 'error',
}

interface WalletSetupState {
  currentStep: WalletCreationStep | null
  status: WalletCreationStatus | null
  /** The last known state of the card signer; the only field that outlives the app. */
  cardSignerStatus: `${CardSignerStatus}` | null
  setCurrentStep: (currentStep: WalletCreationStep) => void
  setStatus: (status: WalletCreationStatus) => void
  setCardSignerStatus: (cardSignerStatus: `${CardSignerStatus}`) => void
  reset: () => void
}

const empty = { currentStep: null, status: null, cardSignerStatus: null }

export const useWalletSetupStore = createPersistedStore<WalletSetupState>()(
  'wallet-setup-store',
  set => ({
    ...empty,
    setCurrentStep: currentStep => set({ currentStep }),
    setStatus: status => set({ status }),
    setCardSignerStatus: cardSignerStatus => set({ cardSignerStatus }),
    reset: () => set(empty),
  }),
  { partialize: ({ cardSignerStatus }) => ({ cardSignerStatus }) },
)
