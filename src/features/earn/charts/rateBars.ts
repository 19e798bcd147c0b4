import type { YieldPoolPerformance } from '@/features/customer/savings/poolsApi'

interface Drawing {
  width: number
  /** Of the tallest bar. */
  height: number
  /** Of one bar. */
  narrowest: number
  widest: number
}

interface RateBar {
  x: number
  width: number
  height: number
}

/** Of the width, while the bars are neither too wide nor too narrow. */
const FILLED = 0.7

/** The first bar stands at the left edge, the last at the right one; a lone bar stands in the middle. */
export function rateBars(
  rates: readonly Pick<YieldPoolPerformance, 'apy'>[],
  { width, height, narrowest, widest }: Drawing,
): RateBar[] {
  const count = rates.length
  const highest = Math.max(...rates.map(({ apy }) => Number(apy)))
  const bar = Math.min(Math.max((FILLED * width) / count, narrowest), widest)
  const pitch = bar + (width - bar * count) / (count - 1)
  return rates.map(({ apy }, index) => ({
    x: count > 1 ? index * pitch : (width - bar) / 2,
    width: bar,
    height: highest > 0 ? Math.max((Number(apy) / highest) * height, 0) : 0,
  }))
}

/** Which bars have their month below: the first, the middle and the last. */
export const labelledBars = (count: number) => [...new Set([0, Math.floor(count / 2), count - 1])]
