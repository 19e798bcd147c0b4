/** The amount to start with if the customer has entered none. */
const EXAMPLE = 1000

/** What an amount grows to in a year, without compound interest. An invalid amount is replaced by an example. */
export function yearlyEstimate(apy: string | undefined, amount: string | undefined) {
  const entered = Number(amount || NaN)
  const start = entered >= 0 ? entered : EXAMPLE
  return { start, end: ((Number(apy) || 0) * start) / 100 + start }
}
