import type { RampQuote } from '@/features/buy/rampApi'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import type { AvailableAsset, TokenBalance } from '@/features/wallet/walletModel'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { WalletType } from './walletTypes'

/** Marks a top-up of the app's own wallet; anything else is a purchase for a linked one. */
export const TOP_UP_FLOW = 'MAGIC_WALLET_TOPUP'

interface BankOrderParams {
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
    OrderSummary: BankOrderParams & {
      selectedAssets?: { crypto?: Partial<TokenBalance & AvailableAsset>; fiat?: Partial<AvailableAsset> }
    }
    TransferFromBank: BankOrderParams & {
      selectedAssets?: { crypto?: Partial<TokenBalance & AvailableAsset>; fiat?: Partial<AvailableAsset> }
      /** The order that was just placed. */
      transaction?: TransactionGroup
    }
    AccountDetails: { shouldGoBack?: boolean }
    WALLET_DETAILS: { walletType?: keyof typeof WalletType }
  }
}

export const topUpScreens: ScreenTable = {}
