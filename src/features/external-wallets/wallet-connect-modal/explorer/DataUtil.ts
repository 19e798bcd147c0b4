import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { ConfigCtrl } from '../controllers/ConfigCtrl'
import { StorageUtil } from '../controllers/StorageUtil'
import { ExplorerCtrl } from './ExplorerCtrl'

const without = (wallets: WalletListing[], { id }: WalletListing) => wallets.filter(each => each.id !== id)

/** The wallets that the modal lists. The wallet that the customer chose last comes first. */
export const DataUtil = {
  setRecentWallet(wallet: WalletListing): void {
    ConfigCtrl.setRecentWallet(wallet)
    StorageUtil.setRecentWallet(wallet)
  },

  getRecentWallet: ConfigCtrl.getRecentWallet,

  getInitialWallets(): WalletListing[] {
    const { recommendedWallets } = ExplorerCtrl.state
    const recent = ConfigCtrl.getRecentWallet()
    return recent ? [recent, ...without(recommendedWallets, recent)] : recommendedWallets
  },

  getAllWallets({ search }: { search: string }): WalletListing[] {
    const { listings } = ExplorerCtrl.state.wallets
    const recent = ConfigCtrl.getRecentWallet()
    const isListed = recent && listings.some(({ id }) => id === recent.id)
    const wallets = isListed ? [recent, ...without(listings, recent)] : listings
    const wanted = search.toLowerCase()
    return wallets.filter(({ name }) => name.toLowerCase().includes(wanted))
  },
}
