import { isStablecoin } from './currencies'

/** An amount: decimal text as the backend sends it, or a number worked out on the device. */
export type Amount = number | string | null | undefined

/** What reads as no number counts as nothing. */
function toNumber(value: Amount) {
  const number = Number(value ?? 0)
  return Number.isFinite(number) ? number : 0
}

/** The shortest decimal text of a number, never with an exponent. */
export function toDecimalString(value: number) {
  const [mantissa = '', exponent] = String(value).split('e')
  if (!exponent) return mantissa
  const sign = value < 0 ? '-' : ''
  const digits = mantissa.replace(/[-.]/g, '')
  const shift = Number(exponent)
  return shift > 0 ? sign + digits.padEnd(shift + 1, '0') : `${sign}0.${'0'.repeat(-shift - 1)}${digits}`
}

/** Rounded on the stored value, so 1.005 gives 1.00. From 10^21 up a number has no fraction left to round. */
const withDecimals = (value: number, decimals: number) =>
  Math.abs(value) < 1e21 ? value.toFixed(decimals) : `${toDecimalString(value)}.${'0'.repeat(decimals)}`

/** Takes the trailing zeros off a text that has a fraction. */
const trimFraction = (text: string) => text.replace(/\.?0+$/, '').replace(/^-0$/, '0')

const toText = (value: Amount) => (typeof value === 'number' ? toDecimalString(value) : (value ?? ''))

function group(value: Amount, separator: string) {
  const [whole = '', ...rest] = toText(value).split('.')
  return [whole.replace(/(\d)(?=(\d{3})+$)/g, `$1${separator}`), ...rest].join('.')
}

/** Groups the whole digits in threes: 1234.5678 gives 1 234.5678. */
export const numberWithSpaces = (value: Amount) => group(value, ' ')

/**
 * Floors to the cent. An amount of whole cents is kept as it is, since its product with 100 can lie just below
 * the whole; the small addition takes in what a computation left below a cent.
 */
export function floorToTwoDecimals(value: Amount) {
  const number = toNumber(value)
  const nearest = Math.round(number * 100) / 100
  return withDecimals(nearest === number ? number : Math.floor(number * 100 + 1e-8) / 100, 2)
}

/** The fiat rule: floored to the cent and grouped, "0" for nothing. */
export function formatFiatFraction(value: Amount) {
  const floored = floorToTwoDecimals(value)
  return Number(floored) === 0 ? '0' : numberWithSpaces(floored)
}

/**
 * How many decimals the crypto rule keeps: fewer for larger amounts. Below 1, and for every negative amount,
 * five digits from the first one that is not zero.
 */
export function cryptoDecimals(amount: string) {
  const [whole = '', fraction = ''] = amount.split('.')
  if (whole === '0' || whole.startsWith('-')) return fraction.search(/[1-9]|$/) + 5
  return whole === '1' ? 5 : Math.max(5 - whole.length, 0)
}

/** The crypto rule without grouping. Digits beyond the one that decides are cut before rounding. */
export function roundNumber(value: number) {
  const text = toDecimalString(value)
  if (!text.includes('.')) return value
  const decimals = cryptoDecimals(text)
  const [whole, fraction = ''] = text.split('.')
  return Number(Number(`${whole}.${fraction.slice(0, decimals + 1)}`).toFixed(Math.min(decimals, 100)))
}

/** The crypto rule: 0.000123456789 gives 0.00012346, 1234.56789 gives 1 234.6. */
export const formatCryptoFraction = (value: Amount) => numberWithSpaces(roundNumber(toNumber(value)))

export const roundNumberAndFormat = (value: Amount, isFiat: boolean) =>
  isFiat ? formatFiatFraction(value) : formatCryptoFraction(value)

/** Significant digits below the threshold, two decimals from there on. */
export function formatFractionBasedOnDecimals(value: Amount, threshold = 1) {
  const number = toNumber(value)
  const size = Math.abs(number)
  if (size < 1e-6) return trimFraction(number.toFixed(20))
  return roundNumberAndFormat(number, size >= threshold)
}

/** Stablecoins read like money, every other asset like crypto. */
export const formatAssetToFiatValue = (amount: Amount, symbol?: string) =>
  roundNumberAndFormat(amount, isStablecoin(symbol))

/** Rates, totals and counters: 1,234.568. A text stays as it is, unless a whole number is asked for. */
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

/** Short form of a large figure: 1.23M. */
export function calculateBigNumber(value: Amount) {
  const number = toNumber(value)
  if (number === 0) return '0'
  const magnitude = magnitudes.find(([size]) => number > size)
  if (!magnitude) return withDecimals(number, 2)
  const [size, suffix] = magnitude
  return withDecimals(number / size, 2).replace('.00', '') + suffix
}

/** Prices of the trading lists: two significant digits below 1, two decimals above. */
export function roundPriceForTradingListView(value: Amount) {
  const price = toNumber(value)
  return numberWithSpaces(Number(price < 1 ? price.toPrecision(2) : withDecimals(price, 2)))
}

/**
 * A typed amount as plain decimal text. The first comma or point is the decimal mark, so grouping commas are
 * not known here.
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

/** Cuts the fraction without rounding; a fraction of zeros goes with its point. */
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
