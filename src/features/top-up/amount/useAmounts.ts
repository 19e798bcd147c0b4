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

/** How a road answers what is typed. */
export interface Road {
  /** A sum above nothing. */
  onTyped: (text: string) => void
  /** The field is empty, or holds no sum yet. */
  onNothing: () => void
  onReview: () => void
  /** A price is awaited. */
  isAwaited: boolean
  canReview: boolean
}
