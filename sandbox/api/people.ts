import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { Sandbox } from '../core/sandbox'
import type { Account, Movement, TransactionDetails } from '../core/state'
import { book } from './ledger'
import { addTransaction } from './transactions'

export const isSameAddress = (one: string | null | undefined, other: string | null | undefined) =>
  !!one && one.toLowerCase() === other?.toLowerCase()

/** The account whose wallet has this address, if it is in the sandbox. */
export const ownerOf = ({ state }: Sandbox, address: string) =>
  state.accounts.find(({ signer, wallet }) => wallet?.deployedAt && isSameAddress(signer.address, address))

const pocketOf = ({ signer }: Account, asset: AvailableAsset) => ({
  address: signer.address ?? undefined,
  asset: { logoUrl: asset.logoUrl },
})

export const betweenPeople = (
  sender: Account,
  receiver: Account,
  asset: AvailableAsset,
): TransactionDetails => ({
  transactionGroupType: 'MAGIC_WALLET_P2P',
  direction: 'OUTBOUND',
  sourceMagicPocket: pocketOf(sender, asset),
  destinationMagicPocket: pocketOf(receiver, asset),
})

/**
 * The receiver's side of a transfer between two customers: books the money, and adds a transaction to the receiver's
 * list.
 */
export function receive(receiver: Account, details: TransactionDetails, sent: Movement[], now: number) {
  const arriving = sent.map(({ assetId, amount }) => ({ assetId, amount: amount.replace('-', '') }))
  book(receiver, arriving, now)
  addTransaction(receiver, { ...details, direction: 'INBOUND' }, now)
}

/** Whether the customer has sent money to this address before. */
export const hasSentTo = ({ transactions }: Account, address?: string | null) =>
  transactions.some(
    ({ direction, destinationMagicPocket, destinationCryptoWallet }) =>
      isSameAddress(address, destinationCryptoWallet?.address) ||
      (direction === 'OUTBOUND' && isSameAddress(address, destinationMagicPocket?.address)),
  )
