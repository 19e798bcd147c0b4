import { useEffect } from 'react'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { isCardStatusLoaded, useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { isKycLoaded, useKycStore } from '@/features/customer/identity/kycStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { useMagicWalletBackupAndRecoveryChecker } from '@/features/wallet/backup/useMagicWalletBackupAndRecoveryChecker'
import { openNotification } from './notificationActions'
import { areIdealOptionsStructurallyEqual, BACKUP_LABEL, notificationCards } from './notificationCards'
import { useNotificationStore } from './notificationStore'

/**
 * Updates the stored notification cards when the customer's data changes. `useInAppNotifications` calls it. Components
 * that need only the stored cards read `useNotificationStore`.
 */
export function useNotificationCards() {
  const { isCardFeatureAllowed, isTier0AndVerified } = useKycGuard()
  const { totalBalances } = useMagicWalletStore.use.magicWalletbalances()
  const isFetched = useMagicWalletStore.use.isMagicWalletBalancesFetched()
  const { showBackupBanner, isStatusLoaded } = useMagicWalletBackupAndRecoveryChecker()
  const cards = useUserCardsApi()

  const built = notificationCards({
    kyc: useKycStore.use.userKycInfo(),
    isKycLoaded: useKycStore(isKycLoaded),
    cardStatus: useCardOnboardingStore.use.cardOnboardingStatus(),
    isCardStatusLoaded: useCardOnboardingStore(isCardStatusLoaded),
    isCardFeatureAllowed,
    isTier0AndVerified,
    cardCount: cards.isLoaded ? cards.data.length : undefined,
    totals: isFetched ? Object.values(totalBalances ?? {}) : undefined,
    // After a failed request `showBackupBanner` is true, although there may be a backup.
    isBackupMissing: isStatusLoaded ? showBackupBanner : undefined,
    isBackupCardStored: useNotificationStore.use.options().some(({ label }) => label === BACKUP_LABEL),
    hasPressedBuy: useHomeStore.use.firstTimeToBuyFlow(),
  })
  const signature = JSON.stringify(built)

  useEffect(() => {
    const { options, updateOptions, setActions } = useNotificationStore.getState()
    const current = JSON.parse(signature) as typeof built
    setActions(Object.fromEntries(current.map(({ key, label }) => [label, () => openNotification(key)])))
    const stored = current.map(({ label, subtitle, icon, dismissible }) => ({
      label,
      subtitle,
      icon,
      dismissible,
    }))
    if (!areIdealOptionsStructurallyEqual(stored, options)) updateOptions(stored)
  }, [signature])
}
