import { logger } from '@/services/log/logger'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'
import { isPaymentPending, oncePaymentSettled } from './pendingPayment'

/**
 * Ends the session with a wallet app, if there is one. With a `topic`, it ends only that session. If the wallet has not
 * responded to a payment request yet, the session ends after the response. Without a network, the wallet learns later
 * that the session has ended.
 */
export function endSession(topic = ClientCtrl.state.sessionTopic): void {
  if (!AccountCtrl.state.isConnected || topic !== ClientCtrl.state.sessionTopic) return
  if (isPaymentPending()) return oncePaymentSettled(() => endSession(topic))
  ClientCtrl.state.provider
    ?.disconnect()
    .catch(error => logger.warn('The wallet session did not end', { error }))
}
