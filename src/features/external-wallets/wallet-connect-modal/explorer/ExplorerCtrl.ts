import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { ConfigCtrl, isExplorerOff } from '../controllers/ConfigCtrl'
import { createController } from '../controllers/createController'
import { OptionsCtrl } from '../controllers/OptionsCtrl'
import { CoreUtil } from './CoreUtil'
import { ExplorerUtil } from './ExplorerUtil'

const PREFETCHED_IMAGES = 20

interface ExplorerState {
  /** `total` only tells whether there is a list. Page 1 holds all of it. */
  wallets: { listings: WalletListing[]; total: number; page: number }
  recommendedWallets: WalletListing[]
  /** The last attempt to load the list has failed. */
  hasFailed: boolean
}

const controller = createController<ExplorerState>({
  wallets: { listings: [], total: 0, page: 1 },
  recommendedWallets: [],
  hasFailed: false,
})

const explorerOptions = () => {
  const { explorerRecommendedWalletIds: recommended, explorerExcludedWalletIds: excluded } = ConfigCtrl.state
  return {
    recommended: CoreUtil.isArray(recommended) ? recommended : undefined,
    excluded: CoreUtil.isArray(excluded) ? excluded : undefined,
    onlyRecommended: excluded === 'ALL',
  }
}

async function load(): Promise<WalletListing[]> {
  const { recommended, excluded, onlyRecommended } = explorerOptions()
  const { listings, total } = await ExplorerUtil.getListings({
    ...(onlyRecommended && recommended && { recommendedIds: recommended.join(',') }),
    ...(excluded && { excludedIds: excluded.join(',') }),
  })
  const placeOf = ({ id }: WalletListing) => (recommended?.includes(id) ? recommended.indexOf(id) : Infinity)
  const recommendedFirst = Object.values(listings).sort((one, other) => {
    const [first, second] = [placeOf(one), placeOf(other)]
    return first === second ? 0 : first - second
  })
  const wallets = await ExplorerUtil.sortInstalled(recommendedFirst)
  ExplorerUtil.prefetchWalletImages(wallets.slice(0, PREFETCHED_IMAGES))
  controller.set({
    wallets: { listings: wallets, total, page: 1 },
    recommendedWallets: wallets
      .filter(({ id }) => !recommended || recommended.includes(id))
      .slice(0, CoreUtil.RECOMMENDED_WALLET_AMOUNT),
  })
  return wallets
}

let loading: Promise<WalletListing[]> | undefined

/** The wallet apps to choose from. They are loaded once, and kept until the app closes. */
export const ExplorerCtrl = Object.assign(controller, {
  /** Rejects if the list can't be loaded. Calls that come meanwhile share the request. */
  getWallets(): Promise<WalletListing[]> {
    if (isExplorerOff()) {
      OptionsCtrl.setIsDataLoaded(true)
      return Promise.resolve(controller.state.wallets.listings)
    }
    controller.set({ hasFailed: false })
    loading ??= load()
      .then(wallets => {
        OptionsCtrl.setIsDataLoaded(true)
        return wallets
      })
      .catch(error => {
        controller.set({ hasFailed: true })
        throw error
      })
      .finally(() => {
        loading = undefined
      })
    return loading
  },
  getWalletImageUrl: ExplorerUtil.getWalletImageUrl,
})
