import { logger } from '@/services/log/logger'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'
import { isAnswerDue } from './paymentRequest'

/**
 * Ends the session with a wallet app, if there is one, or if it is still the one named. One whose wallet is being asked
 * to pay stays. Without a network the wallet learns of it later.
 */
export function endSession(topic = ClientCtrl.state.sessionTopic): void {
  if (!AccountCtrl.state.isConnected || isAnswerDue() || topic !== ClientCtrl.state.sessionTopic) return
  ClientCtrl.state.provider
    ?.disconnect()
    .catch(error => logger.warn('The wallet session did not end', { error }))
}
