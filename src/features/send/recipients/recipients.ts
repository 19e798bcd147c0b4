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
import { toLatinDigits } from '@/ui/inputs/latinDigits'

/** A person or a wallet that can receive money without a typed address. */
export type Recipient =
  | (PhoneBookRecipient & { type: RecipientType.PHONE_BOOK })
  | (UserCryptoWallet & { type: RecipientType.CRYPTO_WALLET })

/** Converts a linked wallet of the customer to the form of a saved one. */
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

/**
 * Lists recipients of earlier transfers first. Of the linked wallets, only EVM wallets are listed, because the app's
 * wallet can only send on EVM chains.
 */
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

const keyOf = (recipient: Recipient) =>
  (recipient.type === RecipientType.PHONE_BOOK
    ? [recipient.phoneNumber, recipient.name]
    : [recipient.externalCryptoWallet?.address, recipient.id]
  ).join('-')

/**
 * React keys of the rows. They don't depend on a row's position, or React would mount all rows again for each letter
 * of a search. Only duplicates are numbered.
 */
export function keysOf(recipients: readonly Recipient[]) {
  const counts = new Map<string, number>()
  return recipients.map(recipient => {
    const key = keyOf(recipient)
    const count = (counts.get(key) ?? 0) + 1
    counts.set(key, count)
    return count === 1 ? key : `${key}-${count}`
  })
}

const searchedTexts = (recipient: Recipient) =>
  recipient.type === RecipientType.PHONE_BOOK
    ? [recipient.name, recipient.phoneNumber]
    : [recipient.externalCryptoWallet?.address, recipient.label]

/**
 * The digits of a phone number that the customer types or pastes, such as "00351 912-345". The character range also
 * contains dashes, and the invisible marks for the writing direction that an iPhone copies with a contact.
 */
function phoneDigitsIn(searchText: string) {
  const text = toLatinDigits(searchText)
  return /^[\d\s()+./\u2010-\u202E-]+$/.test(text) ? text.replace(/\D/g, '').replace(/^00/, '') : ''
}

export function searchRecipients(recipients: Recipient[], searchText: string) {
  const wanted = searchText.toLowerCase()
  if (!wanted) return recipients
  const digits = phoneDigitsIn(searchText)
  const hasNumber = (recipient: Recipient) =>
    recipient.type === RecipientType.PHONE_BOOK && !!digits && !!recipient.phoneNumber?.includes(digits)
  return recipients.filter(
    recipient =>
      hasNumber(recipient) || searchedTexts(recipient).some(text => text?.toLowerCase().includes(wanted)),
  )
}

/** A transfer to a person goes to the first of their wallets. */
export const addressOfPerson = ({ walletInfo }: PhoneBookRecipient) => walletInfo?.[0]?.address ?? null

export const addressOfWallet = ({ externalCryptoWallet }: UserCryptoWallet) =>
  externalCryptoWallet?.address ?? null

export const addressOf = (recipient: Recipient) =>
  recipient.type === RecipientType.PHONE_BOOK ? addressOfPerson(recipient) : addressOfWallet(recipient)
