import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { ensureWalletExists } from './ensureWalletExists'
import { useWalletSetupStore, WalletCreationStatus, WalletCreationStep } from './walletSetupStore'

/** The wallet's setup in the background: starts it, and says whether the home screen shows that it runs. */
export function useWalletSetupFlow() {
  const { isCardFeatureAllowed } = useKycGuard()
  const currentStep = useWalletSetupStore.use.currentStep()
  const status = useWalletSetupStore.use.status()

  // The record exists from the accepted deployment on, even if the app never received that response.
  const hasRecord = Boolean(useMagicWalletStore.use.userMagicWallet())
  const wasStarted = Boolean(secureStorage.get(LOCAL_STORAGE_KEYS.insecure.walletSetupStarted))

  const hasStarted =
    status === WalletCreationStatus.Loading ||
    status === WalletCreationStatus.Success ||
    (wasStarted && !hasRecord)

  return {
    ensureWalletExists: () => ensureWalletExists(isCardFeatureAllowed),
    showWalletCreationBanner: hasStarted && currentStep !== WalletCreationStep.CardSigner,
    currentStep,
  }
}

export default useWalletSetupFlow
