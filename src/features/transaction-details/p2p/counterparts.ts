import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import type { MagicPocket } from '@/features/customer/transactions/transactionModel'

/** The sender or the recipient of a transfer between users. */
export interface Counterpart {
  isOwnWallet: boolean
  /** Undefined if the person is not in the customer's contacts. */
  contact?: PhoneBookRecipient
}

/** Checks the customer's own wallet first, because a contact can have the same address. */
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
