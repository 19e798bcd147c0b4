import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

/** One row of the sheet that shows how a payment from a linked wallet goes on. */
export interface ConnectAndSignStep {
  title: string
  isActive: boolean
  isCompleted: boolean
  hasError: boolean
}

export type StepState = 'active' | 'completed' | 'error' | 'inactive'

/** What the row shows: a step that is tried again is active, whatever became of it before. */
export function stateOf({ isActive, isCompleted, hasError }: ConnectAndSignStep): StepState {
  if (isActive) return 'active'
  if (isCompleted) return 'completed'
  return hasError ? 'error' : 'inactive'
}

export const waiting = { isActive: false, isCompleted: false, hasError: false }

/** Going back to these very rows shows no sheet. */
export const initialSteps: ConnectAndSignStep[] = [
  { ...waiting, title: 'Connecting wallet', isActive: true },
  { ...waiting, title: 'Sign transaction' },
]

export interface StepUpdate {
  index: number
  newValues: Partial<ConnectAndSignStep>
}

/** The steps with the updates laid over them; of two updates for one step the first counts. */
export const withUpdates = (steps: ConnectAndSignStep[], updates: StepUpdate[]): ConnectAndSignStep[] =>
  steps.map((step, position) => ({
    ...step,
    ...updates.find(({ index }) => index === position)?.newValues,
  }))

interface ConnectAndSignState {
  stepsList: ConnectAndSignStep[]
  setStepsList: (stepsList: ConnectAndSignStep[]) => void
}

/** One payment goes on at a time, so every screen sees the same steps. */
export const useConnetAndSignStore = createSelectors(
  create<ConnectAndSignState>()(set => ({
    stepsList: initialSteps,
    setStepsList: stepsList => set({ stepsList }),
  })),
)
