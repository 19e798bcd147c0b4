import type { UserCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

/** The recipient of a transfer: a contact, or a saved wallet. Neither is set for a typed address. */
export interface RecipientParams {
  phoneBookRecipient?: PhoneBookRecipient
  cryptoWalletRecipient?: UserCryptoWallet
}

interface AccountParams {
  /** "EUR" or "USD". `null` or empty if no account holds the token. */
  accountCurrency: string | null
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    MAGIC_WALLET_WITHDRAW_SELECT_WALLET: AccountParams
    MAGIC_WALLET_WITHDRAW_AMOUNT: RecipientParams
    MAGIC_WALLET_WITHDRAW_REVIEW: AccountParams & RecipientParams
  }
}

export const sendScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_WITHDRAW]: () =>
    import('./amount/MagicWalletWithdraw').then(module => module.MagicWalletWithdraw),
  [ROUTES.MAGIC_WALLET_WITHDRAW_SELECT_WALLET]: () =>
    import('./address/MagicWalletWithdrawSelectWallet').then(
      module => module.MagicWalletWithdrawSelectWallet,
    ),
  [ROUTES.MAGIC_WALLET_WITHDRAW_CHOOSE_RECIPIENT]: () =>
    import('./recipients/MagicWalletWithdrawChooseRecipient').then(
      module => module.MagicWalletWithdrawChooseRecipient,
    ),
  [ROUTES.MAGIC_WALLET_WITHDRAW_CREATE_RECIPIENT]: () =>
    import('./recipients/MagicWalletWithdrawCreateRecipient').then(
      module => module.MagicWalletWithdrawCreateRecipient,
    ),
  [ROUTES.MAGIC_WALLET_WITHDRAW_AMOUNT]: () =>
    import('./amount/MagicWalletWithdrawAmount').then(module => module.MagicWalletWithdrawAmount),
  [ROUTES.MAGIC_WALLET_WITHDRAW_BALANCES_MODAL]: () =>
    import('./balances/MagicWalletWithdrawBalancesModal').then(
      module => module.MagicWalletWithdrawBalancesModal,
    ),
  [ROUTES.MAGIC_WALLET_WITHDRAW_REVIEW]: () =>
    import('./review/MagicWalletWithdrawReview').then(module => module.MagicWalletWithdrawReview),
}
