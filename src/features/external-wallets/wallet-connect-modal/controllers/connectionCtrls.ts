import type { IProvider } from '@/platform/walletConnect/contract'
import { createController } from './createController'

interface ClientState {
  /** The provider is there, and the account of a session that it restored has been read. */
  initialized: boolean
  provider?: IProvider
  sessionTopic?: string
  /** There is no provider because its set-up failed. */
  isBroken: boolean
}

interface AccountState {
  isConnected: boolean
  /** The first account of the session. */
  address?: string
}

interface ConnectionState {
  /** The code that wallet apps are given; empty while there is none. */
  pairingUri: string
  pairingEnabled: boolean
  /** An attempt has failed, and the customer has not been told. */
  pairingError: boolean
}

/** How the connection stands, for views and screens. Only `connection.ts` writes these three. */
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
