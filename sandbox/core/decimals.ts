const PLACES = 18

/** Turns a decimal string into a whole number of its smallest unit, so that calculations don't round. */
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

/**
 * For a number from a request body. JavaScript writes very small numbers with an exponent, which `unitsOf` can't
 * read.
 */
export const decimalOfNumber = (amount: number) => decimalOf(unitsOf(amount.toFixed(8)))

/** For an amount from a request, which can be a number or a decimal string. */
export const decimalOfAmount = (amount: number | string) =>
  typeof amount === 'string' ? decimalOf(unitsOf(amount)) : decimalOfNumber(amount)

export const plus = (one: string, other: string) => decimalOf(unitsOf(one) + unitsOf(other))
export const minus = (one: string, other: string) => decimalOf(unitsOf(one) - unitsOf(other))

export const times = (decimal: string, factor: string) =>
  decimalOf((unitsOf(decimal) * unitsOf(factor)) / 10n ** BigInt(PLACES))

export const over = (decimal: string, divisor: string) =>
  decimalOf((unitsOf(decimal) * 10n ** BigInt(PLACES)) / unitsOf(divisor))

/** Cuts off further decimal places, without rounding. */
export function cut(decimal: string, places: number) {
  const unit = 10n ** BigInt(PLACES - places)
  return decimalOf((unitsOf(decimal) / unit) * unit)
}
