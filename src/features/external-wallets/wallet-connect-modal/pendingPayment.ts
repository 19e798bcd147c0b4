import { getTransactionDetails } from '@/features/transactions/transactionApi'
import { ClientCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'

/** The session whose wallet has a payment to confirm, and the order that it is for, if there is one. */
const asked = createController<{ topic?: string; orderId?: string }>({})

/** Why nothing else is ordered, and no other wallet connected, meanwhile. */
export const pendingPaymentMessage = () =>
  `A payment is waiting in your wallet app. Answer it there${asked.state.orderId ? ' or cancel its order' : ''} first`

/** Asks the connected wallet to pay, and takes its answer: nobody ends the session before that. */
export async function trackPendingPayment(pay: () => Promise<void>, orderId?: string): Promise<void> {
  const topic = ClientCtrl.state.sessionTopic
  asked.set({ topic, orderId })
  await pay()
  if (asked.state.topic === topic) asked.set({ topic: undefined })
}

/**
 * The order waits for no money any more, and nobody for the answer. The session ends as soon as its review was left, and
 * takes the request back from the wallet app, where somebody could still confirm it.
 */
export function clearPendingPayment(orderId: string | undefined): void {
  if (orderId && asked.state.orderId === orderId) asked.set({ topic: undefined })
}

export function oncePaymentSettled(next: () => void): void {
  const stop = asked.subscribe(() => {
    stop()
    next()
  })
}

const isSame = (topic?: string, sessionTopic?: string) => topic !== undefined && topic === sessionTopic

/** Whether the connected wallet has yet to answer whether it pays. It can do so only by its session. */
export const isPaymentPending = () => isSame(asked.state.topic, ClientCtrl.state.sessionTopic)

export const useIsPaymentPending = () =>
  isSame(asked.useSnapshot().topic, ClientCtrl.useSnapshot().sessionTopic)

/**
 * Asks once how the order stands whose payment holds up something else. It can have been paid without an answer from the
 * wallet, or by hand, or cancelled on another device.
 */
export async function clearPaymentIfSettled(): Promise<void> {
  const { orderId } = asked.state
  if (!orderId || !isPaymentPending()) return
  const order = await getTransactionDetails(orderId).catch(() => undefined)
  const { transactionStepsStatus: status = 'WAITING' } = order ?? {}
  if (status !== 'WAITING' && status !== 'DRAFTED') clearPendingPayment(orderId)
}
