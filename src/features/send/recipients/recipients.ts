import type {
  ExternalCryptoWallet,
  UserCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import {
  RecipientType,
  UserCryptoWalletRelationStatus,
  UserCryptoWalletRelationType,
} from '@/features/customer/people/recipientModel'

/** Somebody, or some wallet, that money can be sent to without typing an address. */
export type Recipient =
  | (PhoneBookRecipient & { type: RecipientType.PHONE_BOOK })
  | (UserCryptoWallet & { type: RecipientType.CRYPTO_WALLET })

/** A linked wallet of the customer in the form of a saved one. */
function asRecipient({ id, userId, address, createdAt, updatedAt }: ExternalCryptoWallet): UserCryptoWallet {
  const now = new Date().toISOString()
  return {
    id: id ?? '',
    userId: userId ?? '',
    externalCryptoWallet: { id: id ?? '', address: address ?? '', createdAt: createdAt ?? now },
    label: 'Linked Wallet',
    sendAgain: false,
    relation: UserCryptoWalletRelationType.OWNER,
    walletProviderName: '',
    iconUrl: '',
    userIconUrl: '',
    status: UserCryptoWalletRelationStatus.LINKED,
    ownershipVerified: true,
    createdAt: createdAt ?? now,
    updatedAt: updatedAt ?? now,
  }
}

interface Sources {
  people: readonly PhoneBookRecipient[] | null
  saved?: readonly UserCryptoWallet[] | null
  linked?: readonly ExternalCryptoWallet[] | null
}

/** Whoever got money before comes first. The wallet sends on chains of the EVM family only. */
export function recipientsOf({ people, saved, linked }: Sources): Recipient[] {
  const wallets = [
    ...(saved ?? []),
    ...(linked ?? []).filter(({ chainType }) => chainType === 'EVM').map(asRecipient),
  ]
  return [
    ...(people ?? []).map(person => ({ ...person, type: RecipientType.PHONE_BOOK as const })),
    ...wallets.map(wallet => ({ ...wallet, type: RecipientType.CRYPTO_WALLET as const })),
  ].sort((one, other) => Number(!!other.sendAgain) - Number(!!one.sendAgain))
}

const searchedTexts = (recipient: Recipient) =>
  recipient.type === RecipientType.PHONE_BOOK
    ? [recipient.name, recipient.phoneNumber]
    : [recipient.externalCryptoWallet?.address, recipient.label]

export function searchRecipients(recipients: Recipient[], searchText: string) {
  const wanted = searchText.toLowerCase()
  if (!wanted) return recipients
  return recipients.filter(recipient =>
    searchedTexts(recipient).some(text => text?.toLowerCase().includes(wanted)),
  )
}

/** What is sent to a person goes to the first of their wallets. */
export const addressOfPerson = ({ walletInfo }: PhoneBookRecipient) => walletInfo?.[0]?.address ?? null

export const addressOfWallet = ({ externalCryptoWallet }: UserCryptoWallet) =>
  externalCryptoWallet?.address ?? null

export const addressOf = (recipient: Recipient) =>
  recipient.type === RecipientType.PHONE_BOOK ? addressOfPerson(recipient) : addressOfWallet(recipient)
