import { logger } from '@/services/log/logger'
import { getMagicWalletDetails } from '../walletApi'
import { usePortalStore } from './portalProvider'
import { isWalletActive, offerRecovery } from './rawSign'

/** A new device has not heard of the wallet yet when it is asked for its share. */
const isActiveAtBackend = async () =>
  (await getMagicWalletDetails().catch(() => undefined))?.status === 'ACTIVE'

/** Leads to the recovery when the wallet is in use but its key share is not on this device. */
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

/** Every signing request was asked for by the app itself: it is approved at once. */
export function portalSigningRequested() {
  const { portal } = usePortalStore.getState()
  portal?.on('portal_signingRequested', ({ method, params }) => {
    logger.info('[PORTALHQ] Signing Requested:', { method })
    portal.emit('portal_signingApproved', { method, params })
  })
}
