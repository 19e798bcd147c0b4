/*
 * Turns a transfer into two ledger movements and one transaction, and returns that transaction's
 * id. The hash is looked up before the ledger changes, so a repeat just gets the id of the first
 * booking.
 */
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { Account } from '../core/state'
import { currencyOf } from './assets'
import { book } from './ledger'
import { coinIdAt } from './linkedWallets'
import { addTransaction } from './transactions'

interface Deposit {
  txId: string
  asset: AvailableAsset
  amount: string
  senderAddress: string
}

/**
 * Books money that another wallet sent directly to the customer's own wallet. A transfer that is reported twice is
 * booked once.
 */
export function receiveDeposit(account: Account, deposit: Deposit, now: number): string {
  const { txId, asset, amount, senderAddress } = deposit
  const known = account.transactions.find(({ onchainTransactionHash }) => onchainTransactionHash === txId)
  if (known) return known.id
  // Five USDC become -5 at the sender's address at once and +5 in the wallet six seconds later.
  // `amount` must be unsigned, since the minus sign is put in front.
  const paid = { assetId: coinIdAt(senderAddress, asset), amount: `-${amount}` }
  book(account, [paid, { assetId: asset.id, amount }], now)
  return addTransaction(
    account,
    {
      transactionGroupType: 'MAGIC_WALLET_DEPOSIT',
      mainAmount: amount,
      mainAmountAsset: asset,
      digitalAssetEquivalent: currencyOf(asset),
      sourceCryptoWallet: { address: senderAddress },
      onchainTransactionHash: txId,
    },
    now,
  ).id
}
