import { formatDate } from '@/ui/format/dates'
import type { TradingPricePoint, TradingTimeframeOption } from '../tradingModel'

type Points = readonly TradingPricePoint[]

/**
 * The price change in percent from the first point to the touched one. Without a touched point it is the change to the
 * last point. Empty if the first price is 0, as in the placeholder data.
 */
export function changeSinceStart(points: Points, touched?: TradingPricePoint) {
  const first = points[0]?.value
  const last = points.at(-1)?.value
  if (first === undefined || last === undefined) return '0'
  if (first === 0) return ''
  const change = (((touched?.value || last) - first) / first) * 100
  return Number.isNaN(change) ? '' : change.toFixed(2)
}

const timeframeLabels: Record<TradingTimeframeOption, string> = {
  '1D': 'Last 24h',
  '1W': 'Past week',
  '1M': 'Past month',
  '3M': 'Past 3 months',
  '1Y': 'Past year',
  MAX: 'All time',
}

const DATE_ONLY: readonly TradingTimeframeOption[] = ['3M', '1Y', 'MAX']

/** The text beside the price change: the selected timeframe, or the time of the touched point. */
export function periodLabel(option: TradingTimeframeOption, touched?: TradingPricePoint) {
  const time = touched?.timestamp
  if (!time) return timeframeLabels[option]
  if (!DATE_ONLY.includes(option)) return formatDate(time, 'DD MMMM, HH:mm')
  const isThisYear = new Date(time).getFullYear() === new Date().getFullYear()
  return formatDate(time, isThisYear ? 'DD MMMM' : 'DD MMMM, YYYY')
}

/** The indexes of the highest and the lowest price. Of equal prices, the earliest counts. */
export function extremesOf(points: Points) {
  const values = points.map(({ value }) => value)
  return { highest: values.indexOf(Math.max(...values)), lowest: values.indexOf(Math.min(...values)) }
}
