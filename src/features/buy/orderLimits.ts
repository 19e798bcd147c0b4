import { checkLimits, type InvalidAmount } from '@/ui/inputs/amountEntry'

/** Of a single order: in units of what is paid, and of a sale in what is paid out. */
export const MOST_PER_ORDER = '15000'

/** What is wrong with the fiat sum of a purchase or a sale. The least comes with every price. */
export function orderProblem(sum: string, minFiatAmount?: string | number): InvalidAmount | null {
  const least = minFiatAmount === undefined ? undefined : String(minFiatAmount)
  return checkLimits(sum, {
    max: { at: MOST_PER_ORDER, shown: MOST_PER_ORDER },
    min: least ? { at: least, shown: least } : undefined,
  })
}

/** The same for whoever goes on all the same. */
export const problemToast = ({ type, value }: InvalidAmount) =>
  `${type === 'Min.' ? 'Minimum' : 'Maximum'} amount is ${value}`
