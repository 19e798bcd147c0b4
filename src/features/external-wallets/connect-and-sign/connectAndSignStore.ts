import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

/** One row of the sheet that shows the progress of a payment from a linked wallet. */
export interface ConnectAndSignStep {
  title: string
  isActive: boolean
  isCompleted: boolean
  hasError: boolean
}

export type StepState = 'active' | 'completed' | 'error' | 'inactive'

/** `isActive` comes first, because a step that is retried can still have the flags of its last result. */
export function stateOf({ isActive, isCompleted, hasError }: ConnectAndSignStep): StepState {
  if (isActive) return 'active'
  if (isCompleted) return 'completed'
  return hasError ? 'error' : 'inactive'
}

export const waiting = { isActive: false, isCompleted: false, hasError: false }

/** Setting the store back to this very array does not open the sheet. */
export const initialSteps: ConnectAndSignStep[] = [
  { ...waiting, title: 'Connecting wallet', isActive: true },
  { ...waiting, title: 'Sign transaction' },
]

export interface StepUpdate {
  index: number
  newValues: Partial<ConnectAndSignStep>
}

/** The steps with the updates applied. If two updates have the same index, the first one counts. */
export const withUpdates = (steps: ConnectAndSignStep[], updates: StepUpdate[]): ConnectAndSignStep[] =>
  steps.map((step, position) => ({
    ...step,
    ...updates.find(({ index }) => index === position)?.newValues,
  }))

interface ConnectAndSignState {
  stepsList: ConnectAndSignStep[]
  setStepsList: (stepsList: ConnectAndSignStep[]) => void
}

/** Only one payment runs at a time, so all screens share these steps. */
export const useConnetAndSignStore = createSelectors(
  create<ConnectAndSignState>()(set => ({
    stepsList: initialSteps,
    setStepsList: stepsList => set({ stepsList }),
  })),
)
