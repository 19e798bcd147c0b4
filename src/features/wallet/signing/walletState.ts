import { logger } from '@/services/log/logger'
import { getMagicWalletDetails } from '../walletApi'
import { usePortalStore } from './portalProvider'
import { isWalletActive, offerRecovery } from './rawSign'

/** On a new device the wallet's record may not have loaded yet, so the backend is asked for it. */
const isActiveAtBackend = async () =>
  (await getMagicWalletDetails().catch(() => undefined))?.status === 'ACTIVE'

/** Opens the recovery when the wallet is active, but its key share is not on this device. */
export async function manageWalletState(): Promise<void> {
  const { portal } = usePortalStore.getState()
  if (!portal) return
  try {
    const exists = await portal.doesWalletExist()
    const isOnDevice = await portal.isWalletOnDevice()
    const isActive = isWalletActive() || (exists && !isOnDevice && (await isActiveAtBackend()))
    logger.info('Wallet State: ', { exists, isOnDevice, isActive })
    if (!exists) return
    if (isOnDevice) return logger.info('Wallet is on device')
    if (!isActive) return logger.info('Wallet is not on device and not active')
    offerRecovery('Wallet is not on device', { exists, isOnDevice })
  } catch (error) {
    const message = 'Error checking Wallet State'
    logger.error(message, { error })
    void logger.recordError({ error: new Error(message), extras: { error }, tag: 'MAGIC-WALLET-RECOVERY' })
  }
}

/** Approves every signing request at once, because only the app itself makes them. */
export function portalSigningRequested() {
  const { portal } = usePortalStore.getState()
  portal?.on('portal_signingRequested', ({ method, params }) => {
    logger.info('[PORTALHQ] Signing Requested:', { method })
    portal.emit('portal_signingApproved', { method, params })
  })
}
