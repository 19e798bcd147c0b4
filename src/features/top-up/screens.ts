import type { RampQuote } from '@/features/customer/banking/rampApi'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { TokenOnChain } from '@/features/customer/wallet/walletStore'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { BankOrderAssets } from './topUpFlow'
import type { NavInfoComponent } from './wallet-first/navInfo'
import type { WalletType } from './walletTypes'

interface ManualTransferParams {
  /**
   * If true, the transfer pays an order, which must be given. Otherwise the picked token goes directly to the wallet.
   */
  isBridge?: boolean
  transactionInfoDetails?: TransactionGroup
  /** The screen is a page if this equals `isBridge`, and a modal if not. */
  isNotModalScreen?: boolean
}

interface OrderSummaryParams {
  selectedAssets?: BankOrderAssets
  zorviQuote?: RampQuote
  /** `TOP_UP_FLOW` for a top-up, undefined for a purchase. */
  flow?: string
}

interface TransferFromBankParams extends OrderSummaryParams {
  /** The order that was just placed. */
  transaction?: TransactionGroup
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    MAGIC_WALLET_TOPUP_AMOUNT: {
      /** The payment method. */
      flow?: string
      /** Whether the picked token has to be converted. A link cannot set it. */
      isBridge?: boolean
    }
    MAGIC_WALLET_TOPUP_PICK_TOKEN: {
      /** The payment method. */
      flow?: string
      /** The tokens that an exchange can send. Linked wallets do not need this list. */
      list?: TokenOnChain[]
    }
    MAGIC_WALLET_TOPUP_MANUAL_TRANSFER: ManualTransferParams
    MAGIC_WALLET_TOPUP_MANUAL_TRANSFER_MODAL: ManualTransferParams
    MAGIC_WALLET_SELECT_WALLET: { ContextualNavInfo?: NavInfoComponent }
    MAGIC_WALLET_TOPUP_SELECT_ASSET: {
      ContextualNavInfo?: NavInfoComponent
      /** The payment method. */
      flow?: string
      /** Shown instead of the tokens in the wallet. */
      list?: TokenOnChain[]
    }
    OrderSummary: OrderSummaryParams
    TransferFromBank: TransferFromBankParams
    AccountDetails: { shouldGoBack?: boolean }
    WALLET_DETAILS: { walletType?: keyof typeof WalletType }
  }
}

const manualTransfer = () =>
  import('./by-hand/MagicWalletTopUpManualTransfer').then(module => module.MagicWalletTopUpManualTransfer)

export const topUpScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_TOPUP]: () =>
    import('./entry/MagicWalletTopUp').then(module => module.MagicWalletTopUp),
  [ROUTES.MAGIC_WALLET_TOPUP_AMOUNT]: () =>
    import('./amount/MagicWalletTopUpAmount').then(module => module.MagicWalletTopUpAmount),
  [ROUTES.MAGIC_WALLET_TOPUP_PICK_TOKEN]: () =>
    import('./pick-token/MagicWalletTopUpPickToken').then(module => module.MagicWalletTopUpPickToken),
  [ROUTES.MAGIC_WALLET_TOPUP_REVIEW]: () =>
    import('./review/MagicWalletTopUpReview').then(module => module.MagicWalletTopUpReview),
  [ROUTES.MAGIC_WALLET_TOPUP_MANUAL_TRANSFER]: manualTransfer,
  [ROUTES.MAGIC_WALLET_TOPUP_MANUAL_TRANSFER_MODAL]: manualTransfer,
  [ROUTES.MAGIC_WALLET_TOPUP_SELECT_WALLET]: () =>
    import('./wallet-first/MagicWalletTopUpSelectWallet').then(module => module.MagicWalletTopUpSelectWallet),
  [ROUTES.MAGIC_WALLET_TOPUP_SELECT_ASSET]: () =>
    import('./wallet-first/MagicWalletTopUpSelectAsset').then(module => module.MagicWalletTopUpSelectAsset),
  [ROUTES.OrderSummary]: () => import('./bank/OrderSummary').then(module => module.OrderSummary),
  [ROUTES.TransferFromBank]: () => import('./bank/TransferFromBank').then(module => module.TransferFromBank),
  [ROUTES.AccountDetails]: () => import('./bank/AccountDetails').then(module => module.AccountDetails),
  [ROUTES.WALLET_DETAILS]: () =>
    import('./wallet-details/WalletDetails').then(module => module.WalletDetails),
  [ROUTES.DepositConfiguration]: () =>
    import('./deposit-configuration/DepositConfiguration').then(module => module.DepositConfiguration),
}
