export enum RecipientType {
  PHONE_BOOK = 'PHONE_BOOK',
  CRYPTO_WALLET = 'CRYPTO_WALLET',
}

/** Whose a recipient wallet is: one of the user's own, or one added as a recipient. */
export enum UserCryptoWalletRelationType {
  OWNER = 'OWNER',
  CONTACT = 'CONTACT',
}

export enum UserCryptoWalletRelationStatus {
  LINKED = 'LINKED',
  UNLINKED = 'UNLINKED',
}
