/**
 * The name of every key in the cache of server data. A unit keeps its answers under one of them, and whoever
 * changes something at the server invalidates them by it.
 */
export type QueryName =
  | 'availableChains'
  | 'bankAccountDetails'
  | 'cardOnboardingStatus'
  | 'countriedAndStates'
  | 'magicWalletBalance'
  | 'magicWalletDetails'
  | 'magicWalletEnsureExists'
  | 'tempMagicWalletDetails'
  | 'transactionDetails'
  | 'user-profile'
  | 'userCards'
  | 'userFeatureFlags'
  | 'userKyc'
  | 'userKycAllowances'
  | 'walletBackupPasswordStatus'
  | 'walletsImage'
  /** Lists of transactions: all of them, or those of one type, wallet, card or pool. */
  | `${string}-groups`
