import { authScreens } from '@/features/auth/screens'
import { buyScreens } from '@/features/buy/screens'
import { devToolsScreens } from '@/features/dev-tools/screens'
import { exchangeScreens } from '@/features/exchange/screens'
import { rewardsScreens } from '@/features/rewards/screens'
import { cardScreens } from '@/features/cards/screens'
import { earnScreens } from '@/features/earn/screens'
import { sellScreens } from '@/features/sell/screens'
import { sendScreens } from '@/features/send/screens'
import { settingsScreens } from '@/features/settings/screens'
import { topUpScreens } from '@/features/top-up/screens'
import { tradingScreens } from '@/features/trading/screens'
import { transactionDetailsScreens } from '@/features/transaction-details/screens'
import { transactionScreens } from '@/features/transactions/screens'
import { walletScreens } from '@/features/wallet/screens'
import { homeScreens } from '@/features/home/screens'
import { externalWalletScreens } from '@/features/external-wallets/screens'
import { kycScreens } from '@/features/kyc/screens'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

const shellScreens: ScreenTable = {
  [ROUTES.ModalList]: () => import('@/ui/screens/ModalList').then(module => module.ModalList),
  [ROUTES.AppUpdate]: () => import('./updates/AppUpdate').then(module => module.AppUpdate),
  [ROUTES.SETTINGS_MODAL]: () => import('./navigators/SettingsModal').then(module => module.SettingsModal),
  [ROUTES.APP_RATING_MODAL]: () =>
    import('./navigators/AppRatingModal').then(module => module.AppRatingModal),
}

/** All screens of the app, with the code to load for each. Every feature lists its own. */
export const screens: ScreenTable = {
  ...shellScreens,
  ...authScreens,
  ...kycScreens,
  ...homeScreens,
  ...walletScreens,
  ...transactionScreens,
  ...sendScreens,
  ...topUpScreens,
  ...buyScreens,
  ...sellScreens,
  ...earnScreens,
  ...devToolsScreens,
  ...exchangeScreens,
  ...tradingScreens,
  ...cardScreens,
  ...rewardsScreens,
  ...settingsScreens,
  ...transactionDetailsScreens,
  ...externalWalletScreens,
}
