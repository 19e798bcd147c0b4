import { askDialog } from '@/platform/dialogs'
import { plainStore } from '@/platform/keyValueStore'
import type { WalletSession } from './contract'

const STORED = 'wc@test-wallet'
const LATE_MS = 10_000

/** What the wallet says of itself; a test may put another linked wallet in its place. */
interface Identity {
  address: string
  name: string
}

export interface TestSession extends WalletSession {
  address: string
}

interface Stored {
  identity: Identity
  session?: TestSession
}

const FIRST: Stored = {
  identity: { address: '0x7E57000000000000000000000000000000000001', name: 'MetaMask' },
}

export function readStored(): Stored {
  const text = plainStore.get(STORED)
  return text ? JSON.parse(text) : FIRST
}

const store = (change: Partial<Stored>) =>
  plainStore.set(STORED, JSON.stringify({ ...readStored(), ...change }))

export const keepSession = (session?: TestSession) => store({ session })

export const refusal = () => Object.assign(new Error('User rejected.'), { code: 5000 })

const late = () => new Promise<void>(resolve => setTimeout(resolve, LATE_MS))

/** Asks whoever tests what the wallet answers to a new connection. */
export async function askForSession(topic: string): Promise<TestSession> {
  const { identity } = readStored()
  const answer = await askDialog({
    title: 'Test wallet',
    message: 'This is no real wallet. Zorvi wants to connect to it.',
    fields: [
      { name: 'address', label: 'Address', value: identity.address },
      { name: 'name', label: 'Wallet app', value: identity.name },
    ],
    buttons: [
      { key: 'decline', text: 'Decline', style: 'cancel' },
      { key: 'late', text: 'Approve in 10 seconds' },
      { key: 'approve', text: 'Approve' },
    ],
  })
  if (!answer || answer.button === 'decline') throw refusal()
  const { address = '', name = '' } = answer.values
  store({ identity: { address, name } })
  if (answer.button === 'late') await late()
  return { topic, address, peer: { metadata: { name } } }
}

export type PaymentAnswer = 'pay' | 'decline' | 'end'

/** Asks what the wallet does with a transaction or a text that it shall sign. */
export async function askForPayment(method: string, details: string): Promise<PaymentAnswer> {
  const answer = await askDialog({
    title: 'Test wallet',
    message: `No real money moves. Zorvi asks for ${method}:\n${details}`,
    buttons: [
      { key: 'decline', text: 'Decline', style: 'cancel' },
      { key: 'end', text: 'End the session', style: 'destructive' },
      { key: 'late', text: 'Confirm in 10 seconds' },
      { key: 'pay', text: 'Confirm' },
    ],
  })
  if (answer?.button === 'late') await late()
  return answer?.button === 'late' ? 'pay' : ((answer?.button as PaymentAnswer | undefined) ?? 'decline')
}
