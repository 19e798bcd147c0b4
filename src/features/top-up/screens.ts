import type { RampQuote } from '@/features/buy/rampApi'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { BankOrderAssets } from './topUpFlow'
import type { WalletType } from './walletTypes'

interface BankOrderParams {
  selectedAssets?: BankOrderAssets
  zorviQuote?: RampQuote
  /** `TOP_UP_FLOW`, or nothing. */
  flow?: string
}

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    MAGIC_WALLET_TOPUP_AMOUNT: {
      /** The payment method. */
      flow?: string
      /** The token comes from another chain, or is not the account's own. */
      isBridge?: boolean
    }
    OrderSummary: BankOrderParams
    /** With the order that was just placed. */
    TransferFromBank: BankOrderParams & { transaction?: TransactionGroup }
    AccountDetails: { shouldGoBack?: boolean }
    WALLET_DETAILS: { walletType?: keyof typeof WalletType }
  }
}

export const topUpScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_TOPUP]: () =>
    import('./entry/MagicWalletTopUp').then(module => module.MagicWalletTopUp),
  [ROUTES.MAGIC_WALLET_TOPUP_AMOUNT]: () =>
    import('./amount/MagicWalletTopUpAmount').then(module => module.MagicWalletTopUpAmount),
  [ROUTES.OrderSummary]: () => import('./bank/OrderSummary').then(module => module.OrderSummary),
  [ROUTES.TransferFromBank]: () => import('./bank/TransferFromBank').then(module => module.TransferFromBank),
  [ROUTES.AccountDetails]: () => import('./bank/AccountDetails').then(module => module.AccountDetails),
  [ROUTES.WALLET_DETAILS]: () =>
    import('./wallet-details/WalletDetails').then(module => module.WalletDetails),
  [ROUTES.DepositConfiguration]: () =>
    import('./deposit-configuration/DepositConfiguration').then(module => module.DepositConfiguration),
}
