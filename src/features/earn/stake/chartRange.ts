import { getMaxAndMinDataPoints, type ChartPoint, type ValueRange } from '@/ui/charts/linePath'

/** What moves less than this share of itself is shown up close. */
const CALM = 0.05

/** What the chart's height stands for: small movements can be seen, large ones keep their measure. */
export function chartRange(points: readonly ChartPoint[]): ValueRange {
  const { min, max } = getMaxAndMinDataPoints(points)
  if (points.length === 0 || (min === 0 && max === 0)) return { min: 0, max: 1 }
  const middle = (max + min) / 2
  const spread = max - min
  if (spread / middle < CALM) return { min: middle - 2 * spread, max: middle + 2 * spread }
  return { min: max < 1000 ? 0 : min / 2, max }
}
