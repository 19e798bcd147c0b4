import type { IProvider } from '@/platform/walletConnect/contract'
import { createController } from './createController'

interface ClientState {
  /** The provider is set up. If it has restored a session, the account of that session has been read too. */
  initialized: boolean
  provider?: IProvider
  sessionTopic?: string
  /** The set-up of the provider has failed. */
  isBroken: boolean
}

interface AccountState {
  isConnected: boolean
  /** The first account of the session. */
  address?: string
}

interface ConnectionState {
  /** The pairing code for wallet apps. Empty while there is none. */
  pairingUri: string
  pairingEnabled: boolean
  /** An attempt has failed, and the customer has not been told yet. */
  pairingError: boolean
}

/** The state of the connection, for views and screens. Only `connection.ts` writes these three controllers. */
export const ClientCtrl = createController<ClientState>({
  initialized: false,
  isBroken: false,
})
export const AccountCtrl = createController<AccountState>({ isConnected: false })
export const WcConnectionCtrl = createController<ConnectionState>({
  pairingUri: '',
  pairingEnabled: false,
  pairingError: false,
})
