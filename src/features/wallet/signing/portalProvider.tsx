import { useEffect, useEffectEvent, type PropsWithChildren } from 'react'
import { create } from 'zustand'
import type { PortalSigner } from '@/features/customer/wallet/walletModel'
import { device } from '@/platform/device'
import { keychain } from '@/platform/keychain'
import { BACKUP_METHODS, createMpcWallet, MpcWalletProvider } from '@/platform/mpcWallet'
import type { MpcWallet } from '@/platform/mpcWallet/contract'
import { logger } from '@/services/log/logger'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { lock } from '@/services/session/lock'
import { createSelectors } from '@/services/store/createSelectors'
import { useGetOrCreatePortalSigner } from '../walletUnits'

interface PortalState {
  portal: MpcWallet | null
  setPortal: (portal: MpcWallet | null) => void
}

/** The one instance of the wallet's signer for this run of the app. */
export const usePortalStore = createSelectors(
  create<PortalState>()(set => ({ portal: null, setPortal: portal => set({ portal }) })),
)

/** Keeps nothing: the app hands the backup password to each backup and recovery itself. */
const forgetfulStorage = {
  delete: async () => true,
  read: async () => '',
  write: async () => '',
  validateOperations: async () => true,
}

export const portalConfig = {
  backup: { [BACKUP_METHODS.password]: forgetfulStorage },
  gatewayConfig: { 'eip155:1': '' },
  keychain,
  featureFlags: { enableSdkPerformanceMetrics: true },
}

/** Builds a signer for the session that the backend issued, in place of the one held so far. */
export async function openPortal({ clientSessionToken }: PortalSigner): Promise<void> {
  const isSimulator = await device.isEmulator()
  const portal = await createMpcWallet({ ...portalConfig, isSimulator, apiKey: clientSessionToken })
  usePortalStore.getState().setPortal(portal)
}

const usePortalOpening = (occasion: '' | 're-authenticate ') =>
  useGetOrCreatePortalSigner({
    onSuccessHandler: signer => {
      logger.info(`[PORTALHQ] ${occasion}Portal signer data:`, { time: Date.now(), status: signer.status })
      return openPortal(signer)
    },
    onErrorHandler: error => logger.error(`Error getting ${occasion}portal signer`, { error }),
  })

/** Makes the signer as soon as the user is signed in, and anew after every PIN, and hands it to every screen below. */
export function PortalHqProvider({ children }: PropsWithChildren) {
  const portal = usePortalStore.use.portal()
  const isSignedIn = useAuthenticationStore.use.isSignedIn()
  const first = usePortalOpening('')
  const next = usePortalOpening('re-authenticate ')

  // The request repeats itself until it is answered: one start is enough.
  const start = useEffectEvent(() => first.getOrCreatePortalSigner())
  const isDue = isSignedIn && !portal
  useEffect(() => {
    if (isDue) start()
  }, [isDue])

  const renew = useEffectEvent(() => next.getOrCreatePortalSigner())
  useEffect(() => lock.onChange(isPinDue => isPinDue || renew()), [])

  return <MpcWalletProvider value={portal}>{children}</MpcWalletProvider>
}
