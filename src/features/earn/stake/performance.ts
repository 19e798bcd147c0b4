import type { ChartPoint } from '@/ui/charts/linePath'
import type { YieldStakeInfo } from '../stakeApi'

/** Decimal strings, in the currency in which the stake is valued. */
export interface PerformanceData {
  stakeValue: string
  totalProfit: string
  monthlyProfit: string
}

/** Placeholder data for the chart until the history has loaded. */
export const NO_HISTORY: readonly ChartPoint[] = Array.from({ length: 6 }, () => ({ timestamp: 0, value: 0 }))

/** Reads the amounts in the first quote asset, which is the currency of the stake. */
export function performanceOf(info: YieldStakeInfo | undefined): PerformanceData {
  const currency = info?.quoteAssets?.[0]?.id ?? ''
  return {
    stakeValue: info?.stakeValues?.[currency] ?? '0',
    totalProfit: info?.totalProfits?.[currency] ?? '0',
    monthlyProfit: info?.monthlyProfits?.[currency] ?? '0',
  }
}
