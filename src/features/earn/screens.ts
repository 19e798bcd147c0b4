import type { MagicWalletAccount, TokenBalance } from '@/features/customer/wallet/walletModel'
import type { SelectedTokenBalance } from '@/features/customer/wallet/walletTokens'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { VaultFlow, YieldEstimate } from './estimateApi'
import type { YieldStakeInfo } from './stakeApi'

/** What the asset picker offers, and the callbacks for the choice. */
export interface EarnAssetsModalListParams {
  headerTitle: string
  searchPlaceholder: string
  /** The assets that the pool accepts or pays out. */
  list: Pick<TokenBalance, 'assetId'>[]
  /** By default, the picker shows the accounts of the home screen. */
  customBalances?: MagicWalletAccount[]
  selectedAssets?: SelectedTokenBalance | null
  setSelectedAssets: (asset: SelectedTokenBalance) => unknown
  handleOnChangeAsset?: (asset: SelectedTokenBalance) => unknown
  isLoading?: boolean
  smallIcons?: boolean
  /** Hides the balances of the accounts, but not those of their tokens. */
  hideBalances?: boolean
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    MAGIC_WALLET_EARN_DEPOSIT_REVIEW: { estimatedData: YieldEstimate; flow: `${VaultFlow}` }
    /** The details of the stake that were loaded last, for any timeframe. */
    MAGIC_WALLET_VAULT_WITHDRAW: { userStakeDetails?: YieldStakeInfo }
    MAGIC_WALLET_EARN_ASSET_LIST: EarnAssetsModalListParams
    MAGIC_WALLET_EARN_HOW_IT_WORKS_MODAL: { apy?: string }
  }
}

export const earnScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_EARN]: () => import('./pools/MagicWalletEarn').then(module => module.MagicWalletEarn),
  [ROUTES.MAGIC_WALLET_EARN_OVERVIEW]: () =>
    import('./amount/MagicWalletEarnOverview').then(module => module.MagicWalletEarnOverview),
  [ROUTES.MAGIC_WALLET_VAULT_WITHDRAW]: () =>
    import('./amount/MagicWalletVaultWithdraw').then(module => module.MagicWalletVaultWithdraw),
  [ROUTES.MAGIC_WALLET_EARN_ASSET_LIST]: () =>
    import('./assets/EarnAssetsModalList').then(module => module.EarnAssetsModalList),
  [ROUTES.MAGIC_WALLET_EARN_DEPOSIT_REVIEW]: () =>
    import('./review/MagicWalletEarnDepositReview').then(module => module.MagicWalletEarnDepositReview),
  [ROUTES.MAGIC_WALLET_EARN_HOW_IT_WORKS_MODAL]: () =>
    import('./pools/MagicWalletEarnHowItWorksModal').then(module => module.MagicWalletEarnHowItWorksModal),
  [ROUTES.MAGIC_WALLET_EARN_USER_STAKE_DETAILS]: () =>
    import('./stake/MagicWalletEarnUserStakeDetails').then(module => module.MagicWalletEarnUserStakeDetails),
  [ROUTES.MAGIC_WALLET_EARN_STAKE_PERFORMANCE_MODAL]: () =>
    import('./stake/MagicWalletEarnStakePerformanceModal').then(
      module => module.MagicWalletEarnStakePerformanceModal,
    ),
  [ROUTES.MAGIC_WALLET_VAULT_TRANSACTIONS]: () =>
    import('./stake/MagicEarnVaultTransactions').then(module => module.MagicEarnVaultTransactions),
}
