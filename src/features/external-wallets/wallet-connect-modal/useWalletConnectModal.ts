import type { IProvider } from '@/platform/walletConnect/contract'
import { AccountCtrl, ClientCtrl } from './controllers/connectionCtrls'
import { ModalCtrl } from './controllers/ModalCtrl'

export interface WalletConnection {
  /** The modal shows as a sheet. */
  isOpen: boolean
  /** Has a code kept ready until a wallet app has approved it. */
  open: typeof ModalCtrl.open
  close: () => void
  /** Asks the connected wallet. Absent until pairing is set up. */
  provider?: IProvider
  isConnected: boolean
  address?: string
}

/** The connection to a wallet app as it stands, whoever made it. See also `useOwnWalletSession`. */
export function useWalletConnectModal(): WalletConnection {
  const { open: isOpen } = ModalCtrl.useSnapshot()
  const { initialized, provider } = ClientCtrl.useSnapshot()
  const { isConnected, address } = AccountCtrl.useSnapshot()
  const { open, close } = ModalCtrl
  return { isOpen, open, close, provider: initialized ? provider : undefined, isConnected, address }
}
