import type { YieldPoolPerformance } from '@/features/customer/savings/poolsApi'

interface Drawing {
  width: number
  /** Height of the tallest bar. */
  height: number
  /** Smallest and largest width of one bar. */
  narrowest: number
  widest: number
}

interface RateBar {
  x: number
  width: number
  height: number
}

/** The share of the width that the bars fill, unless that makes them too wide or too narrow. */
const FILLED = 0.7

/**
 * Position and size of each bar. The first bar touches the left edge and the last one the right edge. A single bar is
 * centred.
 */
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

/** The indexes of the bars that have their month below them: the first, the middle and the last. */
export const labelledBars = (count: number) => [...new Set([0, Math.floor(count / 2), count - 1])]
