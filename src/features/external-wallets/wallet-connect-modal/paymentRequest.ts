import { ClientCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'

/** The session whose wallet has a payment to confirm. */
const asked = createController<{ topic?: string }>({})

/** The connected wallet is asked to pay, and heard: no screen ends the session meanwhile merely by opening. */
export async function untilAnswered(pay: () => Promise<void>): Promise<void> {
  const topic = ClientCtrl.state.sessionTopic
  asked.set({ topic })
  await pay()
  if (asked.state.topic === topic) asked.set({ topic: undefined })
}

const isSame = (topic?: string, sessionTopic?: string) => topic !== undefined && topic === sessionTopic

/** Whether the connected wallet has yet to answer whether it pays. It can do so only by its session. */
export const isAnswerDue = () => isSame(asked.state.topic, ClientCtrl.state.sessionTopic)

export const useIsAnswerDue = () => isSame(asked.useRecord().topic, ClientCtrl.useRecord().sessionTopic)
