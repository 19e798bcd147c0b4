import { useEffect, useEffectEvent } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { usePhoneBookAccess } from '@/features/send/recipients/usePhoneBookAccess'
import { useWalletSetupFlow } from '@/features/wallet/setup/useWalletSetupFlow'
import { usePortalStore } from '@/features/wallet/signing/portalProvider'
import { usePortalHqUtits } from '@/features/wallet/signing/usePortalHqUtits'
import { useGetMagicWalletDetails } from '@/features/wallet/walletUnits'
import { configurePushNotifications } from '@/services/push/deviceToken'

/** What runs for as long as somebody is signed in, whatever is on screen. */
export function useSignedInDuties() {
  const portal = usePortalStore.use.portal()
  const { ensureWalletExists } = useWalletSetupFlow()
  const { manageWalletState, portalSigningRequested } = usePortalHqUtits()
  const setUserMagicWallet = useMagicWalletStore.use.setUserMagicWallet()

  useGetMagicWalletDetails({
    enabled: Boolean(portal),
    customQueryKey: 'magicWalletEnsureExists',
    // The backup page and every signature go by this record, whatever page the customer came in by.
    onSuccessHandler: setUserMagicWallet,
    onErrorHandler: () => void ensureWalletExists(),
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
