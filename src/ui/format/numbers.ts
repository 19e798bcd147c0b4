import { isStablecoin } from './currencies'

/** An amount: a decimal string from the backend, or a number that the app has calculated. */
export type Amount = number | string | null | undefined

/** A value that is not a finite number counts as 0. */
function toNumber(value: Amount) {
  const number = Number(value ?? 0)
  return Number.isFinite(number) ? number : 0
}

/** The shortest decimal string for a number, never with an exponent. */
export function toDecimalString(value: number) {
  const [mantissa = '', exponent] = String(value).split('e')
  if (!exponent) return mantissa
  const sign = value < 0 ? '-' : ''
  const digits = mantissa.replace(/[-.]/g, '')
  const shift = Number(exponent)
  return shift > 0 ? sign + digits.padEnd(shift + 1, '0') : `${sign}0.${'0'.repeat(-shift - 1)}${digits}`
}

/**
 * Rounds the stored binary value, so 1.005 gives 1.00. From 10^21 up, numbers have no fraction, and `toFixed` would
 * write an exponent.
 */
const withDecimals = (value: number, decimals: number) =>
  Math.abs(value) < 1e21 ? value.toFixed(decimals) : `${toDecimalString(value)}.${'0'.repeat(decimals)}`

/** Removes trailing zeros from the fraction. The text must have a fraction, otherwise 100 would become 1. */
const trimFraction = (text: string) => text.replace(/\.?0+$/, '').replace(/^-0$/, '0')

const toText = (value: Amount) => (typeof value === 'number' ? toDecimalString(value) : (value ?? ''))

function group(value: Amount, separator: string) {
  const [whole = '', ...rest] = toText(value).split('.')
  return [whole.replace(/(\d)(?=(\d{3})+$)/g, `$1${separator}`), ...rest].join('.')
}

/** Groups the digits before the decimal point in threes: 1234.5678 gives 1 234.5678. */
export const numberWithSpaces = (value: Amount) => group(value, ' ')

/**
 * Rounds down to the cent. An amount of whole cents stays as it is, because multiplied by 100 it can be slightly below
 * a whole number. The small addition does the same for calculated amounts that are slightly below a cent.
 */
export function floorToTwoDecimals(value: Amount) {
  const number = toNumber(value)
  const nearest = Math.round(number * 100) / 100
  return withDecimals(nearest === number ? number : Math.floor(number * 100 + 1e-8) / 100, 2)
}

/** Formats money: rounded down to the cent and grouped. If no cent is left, it gives "0". */
export function formatFiatFraction(value: Amount) {
  const floored = floorToTwoDecimals(value)
  return Number(floored) === 0 ? '0' : numberWithSpaces(floored)
}

/**
 * How many decimals `formatCryptoFraction` keeps: fewer for larger amounts. Below 1, and for every negative amount, it
 * keeps five digits from the first one that is not zero.
 */
export function cryptoDecimals(amount: string) {
  const [whole = '', fraction = ''] = amount.split('.')
  if (whole === '0' || whole.startsWith('-')) return fraction.search(/[1-9]|$/) + 5
  return whole === '1' ? 5 : Math.max(5 - whole.length, 0)
}

/**
 * Rounds like `formatCryptoFraction`, but without grouping. Only the first digit that is dropped decides the rounding.
 */
export function roundNumber(value: number) {
  const text = toDecimalString(value)
  if (!text.includes('.')) return value
  const decimals = cryptoDecimals(text)
  const [whole, fraction = ''] = text.split('.')
  return Number(Number(`${whole}.${fraction.slice(0, decimals + 1)}`).toFixed(Math.min(decimals, 100)))
}

/** Formats crypto: 0.000123456789 gives 0.00012346, and 1234.56789 gives 1 234.6. */
export const formatCryptoFraction = (value: Amount) => numberWithSpaces(roundNumber(toNumber(value)))

export const roundNumberAndFormat = (value: Amount, isFiat: boolean) =>
  isFiat ? formatFiatFraction(value) : formatCryptoFraction(value)

/**
 * Formats like crypto below the threshold, and like money from there on. Below 0.000001, it shows up to 20 decimals.
 */
export function formatFractionBasedOnDecimals(value: Amount, threshold = 1) {
  const number = toNumber(value)
  const size = Math.abs(number)
  if (size < 1e-6) return trimFraction(number.toFixed(20))
  return roundNumberAndFormat(number, size >= threshold)
}

/** Formats stablecoins like money, and every other asset like crypto. */
export const formatAssetToFiatValue = (amount: Amount, symbol?: string) =>
  roundNumberAndFormat(amount, isStablecoin(symbol))

/** For rates, totals and counters: 1,234.568. A string stays as it is, unless `asInteger` is set. */
export function formatNumber(value: Amount, asInteger = false) {
  if (asInteger && value) return group(String(BigInt(toText(value).match(/^-?\d+/)?.[0] ?? 0)), ',')
  if (typeof value !== 'number') return value ?? ''
  return group(trimFraction(withDecimals(toNumber(value), 3)), ',')
}

const magnitudes = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
  [1, ''],
] as const

/** Short form of a large number: 1.23M. */
export function calculateBigNumber(value: Amount) {
  const number = toNumber(value)
  if (number === 0) return '0'
  const magnitude = magnitudes.find(([size]) => number > size)
  if (!magnitude) return withDecimals(number, 2)
  const [size, suffix] = magnitude
  return withDecimals(number / size, 2).replace('.00', '') + suffix
}

/** For prices in the trading lists: two significant digits below 1, two decimals from there on. */
export function roundPriceForTradingListView(value: Amount) {
  const price = toNumber(value)
  return numberWithSpaces(Number(price < 1 ? price.toPrecision(2) : withDecimals(price, 2)))
}

/**
 * Turns a typed amount into a decimal string. The first comma or point counts as the decimal mark, so grouping commas
 * are not supported.
 */
export function getValueWithoutSpaces({
  value,
  allowEmpty = false,
}: {
  value?: string
  allowEmpty?: boolean
}) {
  if (!value) return allowEmpty ? (value ?? '') : '0'
  const [whole = '', ...fraction] = value.replace(',', '.').split('.')
  const mark = fraction.length ? '.' : ''
  return `${whole}${mark}${fraction.join('')}`.replace(/[^\d.-]/g, '')
}

/** Cuts the fraction without rounding. If only zeros are left of it, it is removed together with the decimal point. */
export function limitDecimals<Value extends Amount>(value: Value, maxDecimals?: number): Value | string {
  const [whole = '', fraction = ''] = toText(value).split('.')
  if (maxDecimals === undefined || fraction.length <= maxDecimals) return value
  const kept = fraction.slice(0, maxDecimals)
  return Number(kept) === 0 ? whole : `${whole}.${kept}`
}

/** 0x123...abc */
export function trimWalletAddress(address: string | null | undefined, head = 5, tail = 3) {
  const text = address ?? ''
  return `${text.slice(0, head)}...${tail ? text.slice(-tail) : ''}`
}
