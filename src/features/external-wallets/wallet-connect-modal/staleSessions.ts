import { plainStore } from '@/platform/keyValueStore'
import { logger } from '@/services/log/logger'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { initialSteps, useConnetAndSignStore } from '../connect-and-sign/connectAndSignStore'
import { AccountCtrl } from './controllers/connectionCtrls'
import { ModalCtrl } from './controllers/ModalCtrl'
import { endSession } from './endSession'
import { isPaymentPending } from './pendingPayment'

const isLeftover = (key: string) => key.startsWith('wc@')

export function removeWalletConnectKeys(): boolean {
  try {
    const keys = plainStore.getAllKeys().filter(isLeftover)
    if (keys.length === 0) {
      logger.info('No WalletConnect keys found to remove')
      return false
    }
    for (const key of keys) plainStore.remove(key)
    logger.info(`Removed ${keys.length} WalletConnect keys`)
    return true
  } catch (error) {
    logger.error('Error removing WalletConnect keys:', { error })
    return false
  }
}

export function checkWalletConnectSDKKeys(): boolean {
  try {
    const result = plainStore.getAllKeys().some(isLeftover)
    logger.info('WalletConnect keys found:', { result })
    if (result) removeWalletConnectKeys()
    return result
  } catch (error) {
    logger.error('Error checking WalletConnect keys:', { error })
    return false
  }
}

/**
 * Ends an older session with a wallet app each time the screen gets the focus, because the wallet that pays the next
 * order is selected later. While the wallet still has to respond to a payment request, the session stays.
 */
export function useDisconnectOnFocus() {
  useOnFocus(() => {
    if (isPaymentPending()) return
    checkWalletConnectSDKKeys()
    const { isConnected, address } = AccountCtrl.state
    if (!isConnected || !address) return
    endSession()
    ModalCtrl.close()
    useConnetAndSignStore.getState().setStepsList(initialSteps)
  })
}
