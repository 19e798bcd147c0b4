import { randomBytes } from 'node:crypto'
import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { Account, Movement, TransactionDetails } from '../core/state'
import { groupAt } from './courses'
import { TRANSACTION_TAKES } from './ledger'
import { addTransaction, cancelOrder, transactionOf } from './transactions'

/**
 * Sets the time at which the customer's transfer arrives. What the customer pays leaves at that time, and what they
 * ordered arrives when the transaction ends. If the order has a time already, it gets the new one and keeps its
 * movements.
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
 * Called before a new sale. Sales that wait for a payment from a wallet app stay open, but the sandbox no longer pays
 * them by itself. A sale that waits for a payment by hand is cancelled if the new sale is from the same wallet.
 */
export function giveUpSales(account: Account, seller: ExternalCryptoWallet, now: number) {
  for (const order of account.transactions) {
    const wallet = account.linkedWallets.find(({ id }) => id === order.sourceWallet?.id)
    const isSale = order.transactionGroupType === 'BANK_OFF_RAMP'
    if (!wallet || !isSale || groupAt(order, now).transactionStepsStatus !== 'WAITING') continue
    if (paymentDelay(wallet) === PAID_IN_APP_AFTER) startOrder(account, order.id, Number.MAX_SAFE_INTEGER)
    else if (wallet === seller) cancelOrder(account, order.id, now)
  }
}

/**
 * Places an order that waits for the customer's own transfer. A wallet can have only one waiting order of each type,
 * so the new order cancels the older one.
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

/** Handles a transfer from another wallet. It pays one order, however often it is reported. */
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

/** Any valid address works, because nobody checks it on the chain. */
const SOLANA_ADDRESS = '7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV'

/**
 * The address to which a linked wallet pays an order. On EVM chains each order has its own, by which the sandbox
 * recognises the payment.
 */
export function newDeposit({ isEvm }: AvailableAsset) {
  const walletAddress = isEvm ? `0x${randomBytes(20).toString('hex')}` : SOLANA_ADDRESS
  return { walletAddress, qrCode: `/cdn/qr/${walletAddress}.png` }
}

/**
 * Nobody makes a real transfer, so the sandbox lets it arrive after this time. With a wallet app it takes longer, so
 * that the customer has time to pay there.
 */
const PAID_BY_HAND_AFTER = 15_000
const PAID_IN_APP_AFTER = 120_000

/** The app sends this name for a wallet whose address was typed. */
const TYPED_WALLET_NAME = 'UNKNOWN'

/**
 * How long the sandbox waits before it pays an order by itself, if the customer has not paid it from the linked
 * wallet.
 */
export const paymentDelay = ({ walletName }: ExternalCryptoWallet) =>
  walletName === TYPED_WALLET_NAME ? PAID_BY_HAND_AFTER : PAID_IN_APP_AFTER
