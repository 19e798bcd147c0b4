import { checkLimits, type InvalidAmount } from '@/ui/inputs/amountEntry'

/** Maximum of a single order, in the currency that the customer pays. For a sale, in the currency that they receive. */
export const MAX_PER_ORDER = '15000'

/** Checks the fiat amount of a purchase or a sale. The minimum comes with every price. */
export function orderProblem(amount: string, minFiatAmount?: string | number): InvalidAmount | null {
  const minimum = minFiatAmount === undefined ? undefined : String(minFiatAmount)
  return checkLimits(amount, {
    max: { at: MAX_PER_ORDER, shown: MAX_PER_ORDER },
    min: minimum ? { at: minimum, shown: minimum } : undefined,
  })
}

/** The message for a customer who tries to continue with an invalid amount. */
export const problemToast = ({ type, value }: InvalidAmount) =>
  `${type === 'Min.' ? 'Minimum' : 'Maximum'} amount is ${value}`
