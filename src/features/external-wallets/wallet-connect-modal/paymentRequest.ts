import { ClientCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'

/** The session whose wallet has a payment to confirm. */
const asked = createController<{ topic?: string }>({})

/** Why nothing else is ordered, and no other wallet connected, meanwhile. */
export const PAYMENT_WAITS = 'A payment is waiting in your wallet app'

/** Asks the connected wallet to pay, and takes its answer: nobody ends the session before that. */
export async function untilAnswered(pay: () => Promise<void>): Promise<void> {
  const topic = ClientCtrl.state.sessionTopic
  asked.set({ topic })
  await pay()
  if (asked.state.topic === topic) asked.set({ topic: undefined })
}

export function onceAnswered(next: () => void): void {
  const stop = asked.subscribe(() => {
    stop()
    next()
  })
}

const isSame = (topic?: string, sessionTopic?: string) => topic !== undefined && topic === sessionTopic

/** Whether the connected wallet has yet to answer whether it pays. It can do so only by its session. */
export const isAnswerDue = () => isSame(asked.state.topic, ClientCtrl.state.sessionTopic)

export const useIsAnswerDue = () => isSame(asked.useRecord().topic, ClientCtrl.useRecord().sessionTopic)
