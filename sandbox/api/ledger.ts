import type { AvailableAsset, MagicWalletBalances, TokenBalance } from '@/features/wallet/walletModel'
import { Refusal } from '../core/answers'
import { decimalOf, unitsOf } from '../core/decimals'
import type { Account, Movement } from '../core/state'
import { ACCOUNTS, EUR, quoteValues, USD } from './assets'

/** What is received arrives with the transaction's end; what is spent is gone at once. */
export const TRANSACTION_TAKES = 6000

export const sum = (amounts: string[]) =>
  decimalOf(amounts.reduce((total, amount) => total + unitsOf(amount), 0n))

/** What lies in a savings pool stands in the ledger under a name of its own. */
export const stakeId = (poolId: string, token: AvailableAsset) => `pool ${poolId} ${token.id}`

export const balanceOf = (account: Account, assetId: string, now: number) =>
  sum(
    account.ledger
      .filter(entry => entry.assetId === assetId && entry.from <= now)
      .map(({ amount }) => amount),
  )

export function checkFunds(account: Account, movements: Movement[], now: number) {
  const isShort = ({ assetId, amount }: Movement) =>
    unitsOf(balanceOf(account, assetId, now)) + unitsOf(amount) < 0n
  if (movements.some(movement => movement.amount.startsWith('-') && isShort(movement))) {
    throw new Refusal(400, 'There is not enough money in your wallet')
  }
}

export function book(account: Account, movements: Movement[], now: number) {
  for (const movement of movements) {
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
  const accountBalances = ACCOUNTS.map(({ currency, tokens }) => {
    const assetBalances = tokens.map(asset => {
      const balance = balanceOf(account, asset.id, now)
      return tokenBalance(asset, balance, quoteValues(balance, currency))
    })
    const balance = sum(assetBalances.map(asset => asset.balance))
    return {
      accountName: currency.symbol,
      asset: currency,
      balance,
      quoteValues: quoteValues(balance, currency),
      assetBalances,
      isHomePageEnabled: true,
    }
  })
  return {
    magicWalletId: account.wallet?.id ?? '',
    totalBalances: sumQuotes(accountBalances.map(held => held.quoteValues)),
    quoteAssets: [EUR, USD],
    accountBalances,
  }
}
