import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const cashbackScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_CASHBACK]: () =>
    import('./MagicWalletCashback').then(module => module.MagicWalletCashback),
  [ROUTES.MAGIC_WALLET_CASHBACK_TRANSACTIONS]: () =>
    import('./MagicWalletCashbackTransactions').then(module => module.MagicWalletCashbackTransactions),
}
