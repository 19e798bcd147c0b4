import type { ReactNode } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { IconName } from '@/ui/primitives/Icon'
import { detailDate } from './detailTexts'
import type { TransactionStepsListItem } from './TransactionSteps'

interface StepText {
  icon: IconName
  /** The server's name for the step, by which its date is found. */
  name: string | undefined
  /** The title while the step is the current one. By default it is the name. */
  selectedTitle?: string
  selectedDesc: ReactNode
}

/** The rows of the card with the steps, each with the date on which its step was completed. */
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
