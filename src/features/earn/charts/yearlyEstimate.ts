/** Of an estimate that no amount was entered for. */
const EXAMPLE = 1000

/** What an amount has grown to after a year, without interest on interest. What is no amount does not count. */
export function yearlyEstimate(apy: string | undefined, amount: string | undefined) {
  const entered = Number(amount || NaN)
  const start = entered >= 0 ? entered : EXAMPLE
  return { start, end: ((Number(apy) || 0) * start) / 100 + start }
}
