import { getMaxAndMinDataPoints, type ChartPoint, type ValueRange } from '@/ui/charts/linePath'

/** If the values change by less than this share, the chart zooms in. */
const CALM = 0.05

/**
 * The values at the bottom and at the top of the chart. Small changes are enlarged so that they can be seen. Large ones
 * keep their proportions.
 */
export function chartRange(points: readonly ChartPoint[]): ValueRange {
  const { min, max } = getMaxAndMinDataPoints(points)
  if (points.length === 0 || (min === 0 && max === 0)) return { min: 0, max: 1 }
  const middle = (max + min) / 2
  const spread = max - min
  if (spread / middle < CALM) return { min: middle - 2 * spread, max: middle + 2 * spread }
  return { min: max < 1000 ? 0 : min / 2, max }
}
