import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import {
  TransactionDirectionMap,
  type TransactionGroup,
} from '@/features/customer/transactions/transactionModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { getNameInitials } from '@/ui/format/nameInitials'
import { colors } from '@/ui/tokens'
import { inMoney } from './rowContent'

/**
 * The contact on the other side of the transfer. The customer's own wallet is skipped, because it can be among the
 * contacts too.
 */
function counterpartOf(group: TransactionGroup, recipients: readonly PhoneBookRecipient[]) {
  const ownAddress = useMagicWalletStore.getState().userMagicWallet?.address
  const contactWith = (address?: string) =>
    recipients.find(
      ({ name, walletInfo }) =>
        name && walletInfo?.[0] && walletInfo[0].address === address && address !== ownAddress,
    )
  return contactWith(group.destinationMagicPocket?.address) ?? contactWith(group.sourceMagicPocket?.address)
}

/** The row of a transfer between two users. It shows the other user, by their name in the customer's contacts. */
export function personRow(group: TransactionGroup, recipients: readonly PhoneBookRecipient[] = []) {
  const { direction, digitalAssetEquivalent: account } = group
  const texts =
    direction === 'INBOUND' || direction === 'OUTBOUND' ? TransactionDirectionMap[direction] : undefined
  const contact = counterpartOf(group, recipients)
  const logoUrl = contact ? contact.profilePictureUrl : account?.logoUrl
  return {
    title: [texts?.listItemTitlePrefix, contact?.name ?? 'Zorvi User'].filter(Boolean).join(' '),
    topValue: inMoney(texts?.operator ?? '', group.mainAmount, account),
    logoUrl,
    ...(!logoUrl && {
      customImageStyle: { backgroundColor: colors['blue-5'] },
      imageInitials: getNameInitials(contact?.name),
    }),
  }
}
