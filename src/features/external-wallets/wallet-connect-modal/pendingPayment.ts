import { getTransactionDetails } from '@/features/transactions/transactionApi'
import { ClientCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'

/** The session whose wallet has a payment request to confirm, and the order that it pays, if there is one. */
const pending = createController<{ topic?: string; orderId?: string }>({})

/** Tells the customer why they can't place another order or connect another wallet now. */
export const pendingPaymentMessage = () =>
  `A payment is waiting in your wallet app. Answer it there${pending.state.orderId ? ' or cancel its order' : ''} first`

/** Sends a payment request with `pay`. Until the wallet has responded, `endSession` does not end the session. */
export async function trackPendingPayment(pay: () => Promise<void>, orderId?: string): Promise<void> {
  const topic = ClientCtrl.state.sessionTopic
  pending.set({ topic, orderId })
  await pay()
  if (pending.state.topic === topic) pending.set({ topic: undefined })
}

/**
 * Call it when an order no longer waits for its payment, so that nothing waits for the wallet's response any more. The
 * session then ends as soon as the customer has left the review. This also removes the request from the wallet app,
 * where somebody could still confirm it.
 */
export function clearPendingPayment(orderId: string | undefined): void {
  if (orderId && pending.state.orderId === orderId) pending.set({ topic: undefined })
}

export function oncePaymentSettled(next: () => void): void {
  const stop = pending.subscribe(() => {
    stop()
    next()
  })
}

const isSame = (topic?: string, sessionTopic?: string) => topic !== undefined && topic === sessionTopic

/** Whether the connected wallet still has to respond to a payment request. It can only respond in the same session. */
export const isPaymentPending = () => isSame(pending.state.topic, ClientCtrl.state.sessionTopic)

export const useIsPaymentPending = () =>
  isSame(pending.useSnapshot().topic, ClientCtrl.useSnapshot().sessionTopic)

/**
 * Loads the order of the pending payment, and clears the payment if the order no longer waits for it. The order may
 * have been paid without a response from the wallet, paid by hand, or cancelled on another device.
 */
export async function clearPaymentIfSettled(): Promise<void> {
  const { orderId } = pending.state
  if (!orderId || !isPaymentPending()) return
  const order = await getTransactionDetails(orderId).catch(() => undefined)
  const { transactionStepsStatus: status = 'WAITING' } = order ?? {}
  if (status !== 'WAITING' && status !== 'DRAFTED') clearPendingPayment(orderId)
}
