import type { ChartPoint } from '@/ui/charts/linePath'
import type { YieldStakeInfo } from '../stakeApi'

/** Decimal text, in the currency in which the stake is valued. */
export interface PerformanceData {
  stakeValue: string
  totalProfit: string
  monthlyProfit: string
}

/** A level line, until it is known how the stake has done. */
export const NO_HISTORY: readonly ChartPoint[] = Array.from({ length: 6 }, () => ({ timestamp: 0, value: 0 }))

/** The currency's own figures, which stand under its id. */
export function performanceOf(info: YieldStakeInfo | undefined): PerformanceData {
  const currency = info?.quoteAssets?.[0]?.id ?? ''
  return {
    stakeValue: info?.stakeValues?.[currency] ?? '0',
    totalProfit: info?.totalProfits?.[currency] ?? '0',
    monthlyProfit: info?.monthlyProfits?.[currency] ?? '0',
  }
}
