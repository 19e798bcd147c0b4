/**
 * The name of every key in the cache of server data. A unit keeps its answers under one of them, and whoever
 * changes something at the server invalidates them by it.
 */
export type QueryName =
  | 'account-balances'
  | 'allAccountsBalances'
  | 'availableChains'
  | 'bankAccountDetails'
  | 'buyQuote'
  | 'cashbackBalance'
  | 'cashbackBoosts'
  | 'cashbackInfo'
  | 'cardOnboardingStatus'
  | 'challengesProgress'
  | 'coordinates'
  | 'countriedAndStates'
  | 'magicWalletBalance'
  | 'magicWalletDetails'
  | 'magicWalletEnsureExists'
  | 'tempMagicWalletDetails'
  | 'paymentMethods'
  | 'paymentMethodsPerTransactionType'
  | 'productsProgress'
  | 'referralCodes'
  | 'referralInstructions'
  | 'referralInvitees'
  | 'transactionDetails'
  | 'user-profile'
  | 'user-crypto-wallets'
  | 'userAutoBuyConfig'
  | 'userCards'
  | 'userExternalCryptoWallets'
  | 'userFeatureFlags'
  | 'userKyc'
  | 'userKycAllowances'
  | 'wallets-information'
  | 'walletBackupPasswordStatus'
  | 'walletsImage'
  | 'yieldEstimatedDeposit'
  | 'yieldEstimatedWithdraw'
  | 'yieldPoolPerformance'
  | 'yieldPools'
  | 'yieldUserStakeInfo'
  | 'zorviPasses'
  /** What can be had, by the kind of asset and the direction. */
  | `ASSET_TYPE_${'FIAT' | 'CRYPTO'}-${string}`
  /** Lists of transactions: all of them, or those of one type, wallet, card or pool. */
  | `${string}-groups`
