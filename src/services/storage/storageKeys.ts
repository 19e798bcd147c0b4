/** Both groups are in the same encrypted storage. The names only mark which entries are sensitive. */
export const LOCAL_STORAGE_KEYS = {
  secure: {
    auth_token: 'auth_token',
    refresh_token: 'refresh_token',
    user_email: 'user_email',
    is_biomertic_enabled: 'is_biomertic_enabled',
    AUTH_PIN: 'auth_pin',
    magic_wallet_backup_password: 'magic_wallet_backup_password',
  },
  insecure: {
    // Don't correct the typo: installed apps have stored the value under this key.
    last_backgrounded_at: 'last_backgrouned_at',
    lastWhiteListedStatus: 'lastWhiteListedStatus',
    isSumSubSDKOpen: 'isSumSubSDKOpen',
    cardsStoriesViewed: 'cardsStoriesViewed',
    lastSelectedCardIndex: 'lastSelectedCardIndex',
    lastPromptedForCloudBackup: 'lastPromptedForCloudBackup',
    latestSelectedMagicWalletAccount: 'latestSelectedMagicWalletAccount',
    hasMagicWalletTradingPositions: 'hasMagicWalletTradingPositions',
    physicalCardDeliveriedConfirmation: 'physicalCardDeliveriedConfirmation',
    walletSetupStarted: 'walletSetupStarted',
    hasWalletToDeploy: 'hasWalletToDeploy',
    hasUserTriggeredNativeAppRating: 'hasUserTriggeredNativeAppRating',
    lastTimeAppRatingPrompted: 'lastTimeAppRatingPrompted',
    lastExchangeInCurrency: 'lastExchangeInCurrency',
    hasUserPressedHeaderAvatarBefore: 'hasUserPressedHeaderAvatarBefore',
  },
} as const
