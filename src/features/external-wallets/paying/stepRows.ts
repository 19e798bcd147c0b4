import { waiting, type StepUpdate } from '../connect-and-sign/connectAndSignStore'
import type { Rows } from './paymentMachine'

const connected: StepUpdate = {
  index: 0,
  newValues: { ...waiting, isCompleted: true, title: 'Wallet connected' },
}

const signature = (values: StepUpdate['newValues']): StepUpdate => ({
  index: 1,
  newValues: { ...waiting, ...values },
})

/** How the steps in the sheet change at each stage of a payment. */
export const stepRows: Record<Exclude<Rows, 'initial'>, StepUpdate[]> = {
  notConnected: [{ index: 0, newValues: { ...waiting, hasError: true, title: 'Issue connecting wallet' } }],
  signing: [connected, signature({ isActive: true, title: 'Sign transaction' })],
  refused: [connected, signature({ hasError: true, title: 'Transaction refused' })],
  network: [connected, signature({ hasError: true, title: 'Please switch network' })],
  signed: [connected, signature({ isCompleted: true, title: 'Transaction signed' })],
}
