import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatDate } from '@/ui/format/dates'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'

/** Shown in place of a value that the record doesn't have. */
export const MISSING = '-'

/** "Mar 05, 02:05PM" */
export const detailDate = (time?: string) => (time && formatDate(time, 'MMM DD, hh:mmA')) || MISSING

export type Format = (amount: string) => string

const asReceived: Format = amount => amount

/** "40 EURA" */
export const amountWithSymbol = (amount?: string, symbol?: string, format = asReceived) =>
  amount ? [format(amount), symbol].filter(Boolean).join(' ') : MISSING

/** "+40.00 EURA" */
export const signedAmount = (sign: string, amount?: string, symbol?: string, format = asReceived) =>
  amount ? sign + amountWithSymbol(amount, symbol, format) : MISSING

/** "1 ETH = 2 500.00 EUR" */
export const rateText = (base: string | undefined, rate: string, quote: string | undefined) =>
  base || quote ? ['1', base, '=', rate, quote].filter(Boolean).join(' ') : MISSING

/** "Top-up EUR", or only the verb if there is no symbol. */
export const titleOf = (verb: string, symbol?: string) => [verb, symbol].filter(Boolean).join(' ')

/**
 * Money is cut to cents, also if the record doesn't say what it is. Crypto amounts keep more decimals, otherwise a
 * small amount would show as 0.00.
 */
export const formatOf = ({ digitalAssetEquivalent: unit }: TransactionGroup): Format =>
  unit?.assetType === 'ASSET_TYPE_CRYPTO' ? formatCryptoFraction : formatFiatFraction

/** "-€40.00" */
export const headline = (sign: string, group: TransactionGroup, format = formatOf(group)) =>
  group.mainAmount
    ? `${sign}${getFiatSymbol(group.digitalAssetEquivalent?.symbol)}${format(group.mainAmount)}`
    : MISSING
