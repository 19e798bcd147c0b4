const PLACES = 18

/** Decimal text as a whole number of the smallest part, so that no sum is rounded. */
export function unitsOf(decimal: string): bigint {
  const [, sign, whole = '0', fraction = ''] = /^(-?)(\d+)(?:\.(\d+))?$/.exec(decimal) ?? []
  const units = BigInt(whole + fraction.slice(0, PLACES).padEnd(PLACES, '0'))
  return sign ? -units : units
}

export function decimalOf(units: bigint): string {
  const digits = (units < 0n ? -units : units).toString().padStart(PLACES + 1, '0')
  const fraction = digits.slice(-PLACES).replace(/0+$/, '')
  return `${units < 0n ? '-' : ''}${digits.slice(0, -PLACES)}${fraction && `.${fraction}`}`
}

/** A number of a request body; very small ones would come with an exponent. */
export const decimalOfNumber = (amount: number) => decimalOf(unitsOf(amount.toFixed(8)))

/** A sum of a request body that may come as decimal text too. */
export const decimalOfAmount = (amount: number | string) =>
  typeof amount === 'string' ? decimalOf(unitsOf(amount)) : decimalOfNumber(amount)

export const plus = (one: string, other: string) => decimalOf(unitsOf(one) + unitsOf(other))
export const minus = (one: string, other: string) => decimalOf(unitsOf(one) - unitsOf(other))

export const times = (decimal: string, factor: string) =>
  decimalOf((unitsOf(decimal) * unitsOf(factor)) / 10n ** BigInt(PLACES))

export const over = (decimal: string, divisor: string) =>
  decimalOf((unitsOf(decimal) * 10n ** BigInt(PLACES)) / unitsOf(divisor))

/** What follows the last place is left out. */
export function cut(decimal: string, places: number) {
  const unit = 10n ** BigInt(PLACES - places)
  return decimalOf((unitsOf(decimal) / unit) * unit)
}
