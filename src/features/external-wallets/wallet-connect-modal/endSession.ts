import { logger } from '@/services/log/logger'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'
import { isPaymentPending, oncePaymentSettled } from './pendingPayment'

/**
 * Ends the session with a wallet app, if there is one, or if it is still the one named. One whose wallet is being asked
 * to pay ends after the answer. Without a network the wallet learns of it later.
 */
export function endSession(topic = ClientCtrl.state.sessionTopic): void {
  if (!AccountCtrl.state.isConnected || topic !== ClientCtrl.state.sessionTopic) return
  if (isPaymentPending()) return oncePaymentSettled(() => endSession(topic))
  ClientCtrl.state.provider
    ?.disconnect()
    .catch(error => logger.warn('The wallet session did not end', { error }))
}
