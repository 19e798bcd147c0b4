import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import type { WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { ExchangeQuote } from './exchangeApi'
import type { ExchangePair } from './exchangePair'

export interface ExchangeReviewParams {
  currentQuotes: ExchangeQuote
  selectedAssets: ExchangePair
}

export interface ExchangeAssetListParams {
  headerTitle?: string
  /** The tokens that can be chosen. */
  list: readonly TokenBalance[]
  setSelectedAssets: (option: WalletAssetOption) => void
  handleOnChangeAsset?: (option: WalletAssetOption) => void
  selectedAssets: WalletAssetOption | null
  isLoading?: boolean
  searchPlaceholder?: string
  smallIcons?: boolean
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    MAGIC_WALLET_EXCHANGE_REVIEW: ExchangeReviewParams
    MAGIC_WALLET_EXCHANGE_ASSET_LIST: ExchangeAssetListParams
  }
}

export const exchangeScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_EXCHANGE]: () =>
    import('./MagicWalletExchange').then(module => module.MagicWalletExchange),
  [ROUTES.MAGIC_WALLET_EXCHANGE_REVIEW]: () =>
    import('./MagicWalletExchangeReview').then(module => module.MagicWalletExchangeReview),
  [ROUTES.MAGIC_WALLET_EXCHANGE_ASSET_LIST]: () =>
    import('./ExchangeAssetsModalList').then(module => module.ExchangeAssetsModalList),
}
