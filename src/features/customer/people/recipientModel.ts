export enum RecipientType {
  PHONE_BOOK = 'PHONE_BOOK',
  CRYPTO_WALLET = 'CRYPTO_WALLET',
}

/** Whether a saved wallet belongs to the user or to somebody else. */
export enum UserCryptoWalletRelationType {
  OWNER = 'OWNER',
  CONTACT = 'CONTACT',
}

export enum UserCryptoWalletRelationStatus {
  LINKED = 'LINKED',
  UNLINKED = 'UNLINKED',
}
