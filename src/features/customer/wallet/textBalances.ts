import type { AccountBalances } from '../linked-wallets/externalWalletModel'
import { withAllDecimalStrings, normalizeAmount } from '../decimalStrings'
import type { MagicWalletBalances, TokenBalance } from './walletModel'

const withTextBalance = (token: TokenBalance): TokenBalance => ({
  ...token,
  balance: normalizeAmount(token.balance) ?? '0',
  quote_values: withAllDecimalStrings(token.quote_values ?? {}),
  logo_url: token.logo_url || token.logoUrl || '',
})

/** What the own wallet holds, with decimal text for each amount. */
export const withTextBalances = (balances: MagicWalletBalances): MagicWalletBalances => ({
  ...balances,
  totalBalances: withAllDecimalStrings(balances.totalBalances ?? {}),
  quoteAssets: balances.quoteAssets ?? [],
  accountBalances: (balances.accountBalances ?? []).map(account => ({
    ...account,
    balance: normalizeAmount(account.balance) ?? '0',
    quoteValues: withAllDecimalStrings(account.quoteValues ?? {}),
    assetBalances: (account.assetBalances ?? []).map(withTextBalance),
  })),
})

/** The same of a linked one. */
export const withTextHoldings = (held: AccountBalances): AccountBalances => ({
  ...held,
  balances: (held.balances ?? []).map(withTextBalance),
  totalQuoteValues: withAllDecimalStrings(held.totalQuoteValues),
})
