import {
  isSameAddress,
  type ExternalCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { ALREADY_CONNECTED, getUserExternalCryptoWallets, postUserWallets } from '../linkedWalletsApi'
import { cleanPeerWalletName } from '../linking/cleanPeerWalletName'
import { ClientCtrl } from '../wallet-connect-modal/controllers/connectionCtrls'

async function findLinked(address: string): Promise<ExternalCryptoWallet> {
  const wallets = await getUserExternalCryptoWallets()
  const linked = wallets.find(wallet => isSameAddress(wallet.address, address))
  if (!linked) throw new Error(ALREADY_CONNECTED)
  return linked
}

/** Links the connected wallet if it is not linked yet, and selects it. */
export async function linkWallet(address: string, isPhantom: boolean): Promise<void> {
  const walletName = isPhantom
    ? 'Phantom Wallet'
    : cleanPeerWalletName(ClientCtrl.state.provider?.session?.peer.metadata.name) || 'UNKNOWN'
  const wallet = await postUserWallets({ walletName, address }).then(
    ({ data }) => data.data,
    (error: Error) => {
      if (error.message !== ALREADY_CONNECTED) throw error
      return findLinked(address)
    },
  )
  useWalletStore.getState().setSelectedWallet(wallet)
}
