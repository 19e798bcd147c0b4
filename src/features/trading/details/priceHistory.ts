import { formatDate } from '@/ui/format/dates'
import type { TradingPricePoint, TradingTimeframeOption } from '../tradingModel'

type Points = readonly TradingPricePoint[]

/** In percent, from the first point to the touched one or to the last. Empty while there is nothing to compare. */
export function changeSinceStart(points: Points, touched?: TradingPricePoint) {
  const first = points[0]?.value
  const last = points.at(-1)?.value
  if (first === undefined || last === undefined) return '0'
  if (first === 0) return ''
  const change = (((touched?.value || last) - first) / first) * 100
  return Number.isNaN(change) ? '' : change.toFixed(2)
}

const periods: Record<TradingTimeframeOption, string> = {
  '1D': 'Last 24h',
  '1W': 'Past week',
  '1M': 'Past month',
  '3M': 'Past 3 months',
  '1Y': 'Past year',
  MAX: 'All time',
}

const LONG: readonly TradingTimeframeOption[] = ['3M', '1Y', 'MAX']

/** What the shown price and its change are of: the chosen period, or the touched time. */
export function periodLabel(option: TradingTimeframeOption, touched?: TradingPricePoint) {
  const time = touched?.timestamp
  if (!time) return periods[option]
  if (!LONG.includes(option)) return formatDate(time, 'DD MMMM, HH:mm')
  const isThisYear = new Date(time).getFullYear() === new Date().getFullYear()
  return formatDate(time, isThisYear ? 'DD MMMM' : 'DD MMMM, YYYY')
}

/** The places of the highest and the lowest price, the earliest of equal ones. */
export function extremesOf(points: Points) {
  const values = points.map(({ value }) => value)
  return { highest: values.indexOf(Math.max(...values)), lowest: values.indexOf(Math.min(...values)) }
}
