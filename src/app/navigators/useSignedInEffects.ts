import { useEffect, useEffectEvent } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { usePhoneBookAccess } from '@/features/send/recipients/usePhoneBookAccess'
import { useWalletSetupFlow } from '@/features/wallet/setup/useWalletSetupFlow'
import { WalletCreationStep } from '@/features/wallet/setup/walletSetupStore'
import { usePortalStore } from '@/features/wallet/signing/portalProvider'
import { usePortalHqUtits } from '@/features/wallet/signing/usePortalHqUtits'
import { useGetMagicWalletDetails } from '@/features/wallet/walletUnits'
import { configurePushNotifications } from '@/services/push/deviceToken'

/** What runs for as long as somebody is signed in, whatever is on screen. */
export function useSignedInEffects() {
  const portal = usePortalStore.use.portal()
  const { ensureWalletExists, currentStep } = useWalletSetupFlow()
  const { manageWalletState, portalSigningRequested } = usePortalHqUtits()
  const setUserMagicWallet = useMagicWalletStore.use.setUserMagicWallet()

  useGetMagicWalletDetails({
    enabled: Boolean(portal),
    customQueryKey: 'magicWalletEnsureExists',
    // The backup page and every signature go by this record, whatever page the customer came in by.
    onSuccessHandler: setUserMagicWallet,
    onErrorHandler: () => void ensureWalletExists(),
  })

  // A new customer may go on to a top-up at once, and not come by the home again, which would ask.
  const hasRecord = useMagicWalletStore.use.userMagicWallet() !== null
  const isNewlyBuilt = currentStep === WalletCreationStep.CardSigner && !hasRecord
  useGetMagicWalletDetails({
    enabled: isNewlyBuilt,
    refetchEnabled: isNewlyBuilt,
    customQueryKey: 'tempMagicWalletDetails',
    onSuccessHandler: setUserMagicWallet,
  })

  const watchWallet = useEffectEvent(() => {
    void manageWalletState()
    portalSigningRequested()
  })
  useEffect(() => {
    if (portal) watchWallet()
  }, [portal])

  useEffect(() => void configurePushNotifications(), [])

  usePhoneBookAccess()
}
