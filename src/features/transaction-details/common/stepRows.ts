import type { ReactNode } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { IconName } from '@/ui/primitives/Icon'
import { detailDate } from './detailTexts'
import type { TransactionStepsListItem } from './TransactionSteps'

interface StepText {
  icon: IconName
  /** The server's name of the step, by which its date is found. */
  name: string | undefined
  /** While it is the current one; without it the name stays. */
  selectedTitle?: string
  selectedDesc: ReactNode
}

/** The rows of the step card, each with the date at which the server has completed its step. */
export const stepRows = (
  { transactionSteps }: TransactionGroup,
  texts: readonly StepText[],
): TransactionStepsListItem[] =>
  texts.map(({ name, selectedTitle = name ?? '', ...text }) => ({
    ...text,
    title: name ?? '',
    selectedTitle,
    desc: detailDate(transactionSteps?.find(({ step }) => step === name)?.date),
  }))
