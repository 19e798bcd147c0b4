import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import type { MagicPocket } from '@/features/customer/transactions/transactionModel'

/** One side of a transfer between people, as the customer knows it. */
export interface Counterpart {
  isOwnWallet: boolean
  /** None for somebody who is not in the address book. */
  contact?: PhoneBookRecipient
}

/** The own wallet counts first: a contact can carry the same address. */
export function counterpartOf(
  pocket: MagicPocket | undefined,
  ownAddress: string | undefined,
  recipients: readonly PhoneBookRecipient[] | null,
): Counterpart {
  const address = pocket?.address
  if (!address) return { isOwnWallet: false }
  if (address === ownAddress) return { isOwnWallet: true }
  const contact = recipients?.find(({ walletInfo }) => walletInfo?.[0]?.address === address)
  return { isOwnWallet: false, contact }
}
