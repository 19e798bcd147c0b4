import { randomBytes } from 'node:crypto'
import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { Account, Movement, TransactionDetails } from '../core/state'
import { groupAt } from './courses'
import { TRANSACTION_TAKES } from './ledger'
import { addTransaction, cancelOrder, transactionOf } from './transactions'

/**
 * The customer's transfer comes at that time. What is paid with is gone then, and what was ordered is there in the end.
 * Told again, the order starts at the new time, with the movements that it has.
 */
export function startOrder(account: Account, orderId: string, startsAt: number, ...given: Movement[]) {
  const order = account.transactions.find(({ id }) => id === orderId)!
  order.course = { startsAt, takes: TRANSACTION_TAKES, ending: 'DONE' }
  const known = account.ledger.filter(entry => entry.orderId === orderId)
  account.ledger = account.ledger.filter(entry => entry.orderId !== orderId)
  for (const moved of known.length > 0 ? known : given) {
    const from = moved.amount.startsWith('-') ? startsAt : startsAt + TRANSACTION_TAKES
    account.ledger.push({ ...moved, from, orderId })
  }
}

/**
 * Whoever sells again has given up what their wallet app has not paid: nobody pays that by itself any more. What was
 * to be paid by hand from the same wallet makes room for the new sale.
 */
export function giveUpSales(account: Account, seller: ExternalCryptoWallet, now: number) {
  for (const order of account.transactions) {
    const wallet = account.linkedWallets.find(({ id }) => id === order.sourceWallet?.id)
    const isSale = order.transactionGroupType === 'BANK_OFF_RAMP'
    if (!wallet || !isSale || groupAt(order, now).transactionStepsStatus !== 'WAITING') continue
    if (comesAfter(wallet) === BESIDE_APP_AFTER) startOrder(account, order.id, Number.MAX_SAFE_INTEGER)
    else if (wallet === seller) cancelOrder(account, order.id, now)
  }
}

/**
 * An order waits for the customer's own transfer. Of each kind only one can for each wallet: the new one takes the
 * other's place.
 */
export function placeOrder(account: Account, details: TransactionDetails, now: number) {
  for (const older of account.transactions) {
    const isRival =
      older.transactionGroupType === details.transactionGroupType &&
      older.destinationWallet?.id === details.destinationWallet?.id
    if (isRival && groupAt(older, now).transactionStepsStatus === 'WAITING') {
      cancelOrder(account, older.id, now)
    }
  }
  return addTransaction(account, details, now, { startsAt: undefined })
}

/** A transfer from another wallet has been seen. It pays one order, however often it is told. */
export function payOrder(
  account: Account,
  { txId, transactionGroupId }: { txId: string; transactionGroupId: string },
  now: number,
) {
  const group = transactionOf(account, transactionGroupId, now)
  const isKnown = account.transactions.some(({ onchainTransactionHash }) => onchainTransactionHash === txId)
  if (isKnown || group.transactionStepsStatus !== 'WAITING') return
  const order = account.transactions.find(({ id }) => id === transactionGroupId)!
  order.onchainTransactionHash = txId
  const isTopUp = group.transactionGroupType === 'MAGIC_BRIDGING'
  const assetId = isTopUp && group.secondaryAmountAsset?.id
  const credit = assetId ? [{ assetId, amount: group.secondaryAmount ?? '0' }] : []
  startOrder(account, transactionGroupId, now, ...credit)
}

/** Any address will do where nobody looks at the chain. */
const SOLANA_ADDRESS = '7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV'

/** Where a linked wallet pays to. Each order has an address of its own, by which its payment is known. */
export function newDeposit({ isEvm }: AvailableAsset) {
  const walletAddress = isEvm ? `0x${randomBytes(20).toString('hex')}` : SOLANA_ADDRESS
  return { walletAddress, qrCode: `/cdn/qr/${walletAddress}.png` }
}

/** Nobody transfers by hand: it comes by itself. Whoever has a wallet app is given the time to use it. */
const BY_HAND_AFTER = 15_000
const BESIDE_APP_AFTER = 120_000

/** As the app names a wallet whose address was typed. */
const NAMELESS = 'UNKNOWN'

/** How long a linked wallet takes to pay an order that nobody has it pay. */
export const comesAfter = ({ walletName }: ExternalCryptoWallet) =>
  walletName === NAMELESS ? BY_HAND_AFTER : BESIDE_APP_AFTER
