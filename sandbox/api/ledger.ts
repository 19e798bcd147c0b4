/*
 * Keeps each account's money as a list of dated entries and works out balances from them on
 * demand. `book` adds entries without looking at the balance, so a caller that must not overdraw
 * calls `checkFunds` first. `balanceOf` then adds up what has arrived by a given time, with
 * interest, and `balancesOf` groups the results by currency for the wallet.
 */
import type {
  AvailableAsset,
  MagicWalletBalances,
  TokenBalance,
} from '@/features/customer/wallet/walletModel'
import { DAY } from '@/services/time'
import { Refusal } from '../core/responses'
import { decimalOf, times, unitsOf } from '../core/decimals'
import type { Account, LedgerEntry, Movement } from '../core/state'
import { ACCOUNTS, EUR, quoteValues, USD } from './assets'

/** How long a transaction takes. Money that is received arrives at its end, money that is spent leaves at once. */
export const TRANSACTION_TAKES = 6000

/**
 * Adds in whole units as bigint, so no fraction is lost to floating point; an empty list gives
 * zero.
 */
export const sum = (amounts: string[]) =>
  decimalOf(amounts.reduce((total, amount) => total + unitsOf(amount), 0n))

/**
 * The period that `growth` refers to, in percent with continuous compounding: 100 at a growth of 5
 * is 100 × e^0.05, about 105.13, after one year.
 */
const YEAR = 365 * DAY

/**
 * The entry's amount with its interest. A withdrawal (a negative entry) gets interest too, which cancels the interest
 * that the withdrawn money would have earned afterwards.
 */
const withInterest = ({ amount, from, growth }: LedgerEntry, now: number) =>
  growth ? times(amount, Math.exp(((growth / 100) * (now - from)) / YEAR).toFixed(15)) : amount

/**
 * An entry dated in the future is left out, so money still on its way can't be spent.
 */
export const entriesOf = ({ ledger }: Account, assetId: string, now: number) =>
  ledger.filter(entry => entry.assetId === assetId && entry.from <= now)

export const balanceOf = (account: Account, assetId: string, now: number) =>
  sum(entriesOf(account, assetId, now).map(entry => withInterest(entry, now)))

export function checkFunds(account: Account, movements: Movement[], now: number) {
  const isShort = ({ assetId, amount }: Movement) =>
    unitsOf(balanceOf(account, assetId, now)) + unitsOf(amount) < 0n
  // Only withdrawals are tested. With a balance of 50, "-50" passes because exactly zero is left,
  // and "-50.01" is refused.
  if (movements.some(movement => movement.amount.startsWith('-') && isShort(movement))) {
    throw new Refusal(400, 'There is not enough money in your wallet')
  }
}

export function book(account: Account, movements: Movement[], now: number) {
  for (const movement of movements) {
    // The sign alone decides the date, so an exchange lowers the balance of one asset six seconds
    // before it raises the other.
    const from = movement.amount.startsWith('-') ? now : now + TRANSACTION_TAKES
    account.ledger.push({ ...movement, from })
  }
}

export const tokenBalance = (
  asset: AvailableAsset,
  balance: string,
  quotes: Record<string, string>,
): TokenBalance => ({
  assetId: asset.id,
  symbol: asset.symbol,
  name: asset.fullName,
  is_native_crypto: asset.isNativeCrypto,
  token_address: asset.address,
  chain_id: asset.chainId,
  balance,
  quote_values: quotes,
  decimals: Number(asset.decimals),
  logo_url: asset.logoUrl,
})

export const sumQuotes = (quotes: Record<string, string>[]) => ({
  [EUR.id]: sum(quotes.map(quote => quote[EUR.id]!)),
  [USD.id]: sum(quotes.map(quote => quote[USD.id]!)),
})

export function balancesOf(account: Account, now: number): MagicWalletBalances {
  const accountBalances = ACCOUNTS.map(({ currency, tokens, isHomePageEnabled }) => {
    const assetBalances = tokens.map(asset => {
      const balance = balanceOf(account, asset.id, now)
      return tokenBalance(asset, balance, quoteValues(balance, currency))
    })
    // Tokens of one account are added one to one: 10 of one and 5 of another make 15 in its
    // currency.
    const balance = sum(assetBalances.map(asset => asset.balance))
    return {
      accountName: currency.symbol,
      asset: currency,
      balance,
      quoteValues: quoteValues(balance, currency),
      assetBalances,
      isHomePageEnabled,
    }
  })
  // Accounts that are not enabled for the home page stay in the list but don't count towards the
  // totals.
  return {
    magicWalletId: account.wallet?.id ?? '',
    totalBalances: sumQuotes(
      accountBalances.filter(held => held.isHomePageEnabled).map(held => held.quoteValues),
    ),
    quoteAssets: [EUR, USD],
    accountBalances,
  }
}
