import { useState } from 'react'
import { getValueWithoutSpaces } from '@/ui/format/numbers'
import type { SelectedAmount } from '@/ui/inputs/quoteAssets'
import type { Problem } from './quoteLimits'

const empty: SelectedAmount = { base: '', quote: '' }

const isNothing = (text: string) => !(Number(text) > 0)

/** The two amounts of the screen, and what is wrong with them. */
export function useAmounts() {
  const [selectedAmount, setSelectedAmount] = useState(empty)
  const [problem, setProblem] = useState<Problem | null>(null)
  return {
    selectedAmount,
    setSelectedAmount,
    problem,
    setProblem,
    clear: () => setSelectedAmount(empty),
    hasAmount: !isNothing(getValueWithoutSpaces({ value: selectedAmount.quote })),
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

export const isTypedNothing = isNothing
