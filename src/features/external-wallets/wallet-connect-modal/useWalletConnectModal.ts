import type { IProvider } from '@/platform/walletConnect/contract'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'
import { ModalCtrl } from './controllers/ModalCtrl'

export interface WalletConnection {
  /** The modal is open as a sheet. */
  isOpen: boolean
  /** Opens the modal, and keeps a pairing code ready until a wallet app has approved it. */
  open: typeof ModalCtrl.open
  close: () => void
  /** Sends requests to the connected wallet. Undefined until the provider is set up. */
  provider?: IProvider
  isConnected: boolean
  address?: string
}

/**
 * The current connection to a wallet app, whichever screen has made it. `useOwnWalletSession` gives only the wallet
 * that was connected for its own screen.
 */
export function useWalletConnectModal(): WalletConnection {
  const { open: isOpen } = ModalCtrl.useSnapshot()
  const { initialized, provider } = ClientCtrl.useSnapshot()
  const { isConnected, address } = AccountCtrl.useSnapshot()
  const { open, close } = ModalCtrl
  return { isOpen, open, close, provider: initialized ? provider : undefined, isConnected, address }
}
