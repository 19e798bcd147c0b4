import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { TradingAssetListParams } from './order/picker/TradingAssetsModalList'
import type { TradingReviewParams } from './review/useMagicWalletTradingReview'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    MAGIC_WALLET_TRADING_ASSET_LIST: TradingAssetListParams
    MAGIC_WALLET_TRADING_REVIEW: TradingReviewParams
  }
}

export const tradingScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_TRADING_ORDER]: () =>
    import('./order/MagicWalletTradingOrder').then(module => module.MagicWalletTradingOrder),
  [ROUTES.MAGIC_WALLET_TRADING_ASSET_LIST]: () =>
    import('./order/picker/TradingAssetsModalList').then(module => module.TradingAssetsModalList),
  [ROUTES.MAGIC_WALLET_TRADING_REVIEW]: () =>
    import('./review/MagicWalletTradingReview').then(module => module.MagicWalletTradingReview),
}
