import { checkLimits, type InvalidAmount } from '@/ui/inputs/amountEntry'

/** Maximum of a single order, in the currency that the customer pays. For a sale, in the currency that they receive. */
export const MOST_PER_ORDER = '15000'

/** Checks the fiat amount of a purchase or a sale. The minimum comes with every price. */
export function orderProblem(sum: string, minFiatAmount?: string | number): InvalidAmount | null {
  const least = minFiatAmount === undefined ? undefined : String(minFiatAmount)
  return checkLimits(sum, {
    max: { at: MOST_PER_ORDER, shown: MOST_PER_ORDER },
    min: least ? { at: least, shown: least } : undefined,
  })
}

/** The message for a customer who tries to continue with an invalid amount. */
export const problemToast = ({ type, value }: InvalidAmount) =>
  `${type === 'Min.' ? 'Minimum' : 'Maximum'} amount is ${value}`
