import { useState } from 'react'
import { noAmounts } from '@/features/buy/quotes/quotedAmounts'
import { getValueWithoutSpaces } from '@/ui/format/numbers'
import { isPositiveAmount } from '@/ui/inputs/amountEntry'
import type { Problem } from './quoteLimits'

/** The two amounts of the screen, and what is wrong with them. */
export function useAmounts() {
  const [selectedAmount, setSelectedAmount] = useState(noAmounts)
  const [problem, setProblem] = useState<Problem | null>(null)
  return {
    selectedAmount,
    setSelectedAmount,
    problem,
    setProblem,
    clear: () => setSelectedAmount(noAmounts),
    hasAmount: isPositiveAmount(getValueWithoutSpaces({ value: selectedAmount.quote })),
  }
}

export type Amounts = ReturnType<typeof useAmounts>

/** How a top-up method reacts to the amount field. */
export interface TopUpMethod {
  /** Called with an amount above 0. */
  onTyped: (text: string) => void
  /** Called if the field is empty or does not hold an amount above 0 yet. */
  onEmpty: () => void
  onReview: () => void
  /** The response with the price is pending. */
  isPending: boolean
  canReview: boolean
}
