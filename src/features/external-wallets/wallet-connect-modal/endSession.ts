import { logger } from '@/services/log/logger'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'

/** Ends the session with a wallet app, if there is one. Without a network the wallet learns of it later. */
export function endSession(): void {
  if (!AccountCtrl.state.isConnected) return
  ClientCtrl.state.provider
    ?.disconnect()
    .catch(error => logger.warn('The wallet session did not end', { error }))
}
