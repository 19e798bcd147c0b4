import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { TradingAssetListParams } from './order/picker/TradingAssetsModalList'
import type { TradingReviewParams } from './review/useMagicWalletTradingReview'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    /** "tradingPositions" lists the customer's positions. Any other value lists their trades. */
    MAGIC_WALLET_TRADING_TRANSACTIONS: { type?: string }
    MAGIC_WALLET_TRADING_ASSET_LIST: TradingAssetListParams
    MAGIC_WALLET_TRADING_REVIEW: TradingReviewParams
  }
}

export const tradingScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_TRADING]: () =>
    import('./market/MagicWalletTrading').then(module => module.MagicWalletTrading),
  [ROUTES.MAGIC_WALLET_TRADING_ASSET_DETAILS]: () =>
    import('./details/MagicWalletTradingAssetDetails').then(module => module.MagicWalletTradingAssetDetails),
  [ROUTES.MAGIC_WALLET_TRADING_POSITIONS]: () =>
    import('./positions/MagicWalletTradingPositions').then(module => module.MagicWalletTradingPositions),
  [ROUTES.MAGIC_WALLET_TRADING_TRANSACTIONS]: () =>
    import('./positions/MagicTradingTransactions').then(module => module.MagicTradingTransactions),
  [ROUTES.MAGIC_WALLET_TRADING_ORDER]: () =>
    import('./order/MagicWalletTradingOrder').then(module => module.MagicWalletTradingOrder),
  [ROUTES.MAGIC_WALLET_TRADING_ASSET_LIST]: () =>
    import('./order/picker/TradingAssetsModalList').then(module => module.TradingAssetsModalList),
  [ROUTES.MAGIC_WALLET_TRADING_REVIEW]: () =>
    import('./review/MagicWalletTradingReview').then(module => module.MagicWalletTradingReview),
}
