import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { SelectWalletParams } from './linking/selectWalletParams'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    SELECT_WALLET: SelectWalletParams
    WALLET_OPTIONS: Pick<SelectWalletParams, 'requiredNewWalletFlow'>
  }
}

export const externalWalletScreens: ScreenTable = {
  [ROUTES.SELECT_WALLET]: () => import('./linking/SelectWallet').then(module => module.SelectWallet),
  [ROUTES.WALLET_OPTIONS]: () => import('./linking/WalletOptions').then(module => module.WalletOptions),
  [ROUTES.WALLETS_LIST]: () => import('./list/WalletsList').then(module => module.WalletsList),
  [ROUTES.WALLET_MODAL]: () => import('./list/WalletsModal').then(module => module.WalletsModal),
}
