import { checkLimits, type InvalidAmount } from '@/ui/inputs/amountEntry'

/** Of a single order, in the currency that is paid or paid out. */
const MOST = '15000'

/** What is wrong with the fiat sum of a purchase or a sale. The least comes with every price. */
export function orderProblem(sum: string, minFiatAmount?: string | number): InvalidAmount | null {
  const least = minFiatAmount === undefined ? undefined : String(minFiatAmount)
  return checkLimits(sum, {
    max: { at: MOST, shown: MOST },
    min: least ? { at: least, shown: least } : undefined,
  })
}

/** The same for whoever goes on all the same. */
export const problemToast = ({ type, value }: InvalidAmount) =>
  `${type === 'Min.' ? 'Minimum' : 'Maximum'} amount is ${value}`
