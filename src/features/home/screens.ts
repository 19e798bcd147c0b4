import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const homeScreens: ScreenTable = {
  [ROUTES.ZORVI_WALLET]: () => import('./page/ZorviWallet').then(module => module.ZorviWallet),
  [ROUTES.LINKED_WALLET]: () => import('./page/CryptoWallet').then(module => module.CryptoWallet),
  [ROUTES.MAGIC_WALLET_ACCOUNT_BALANCES_MODAL]: () =>
    import('./accounts/MagicWalletAccountBalancesModal').then(
      module => module.MagicWalletAccountBalancesModal,
    ),
  [ROUTES.LINKED_WALLET_ACCOUNT_BALANCES_MODAL]: () =>
    import('./accounts/LinkedWalletAccountBalancesModal').then(
      module => module.LinkedWalletAccountBalancesModal,
    ),
}
