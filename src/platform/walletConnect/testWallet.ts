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

/** A wallet's answer comes as a plain record, not as an `Error`. */
export const refusal = () => ({ code: 5000, message: 'User rejected.' })

/** What the library itself says when no answer will come. */
const expiry = () => Object.assign(new Error('Request expired. Please try again.'), { code: 6 })
export const sessionEnd = () => ({ code: 6000, message: 'User disconnected.' })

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

interface PaymentRequest {
  /** What the wallet shall do, as in "a payment". */
  wish: string
  details: string
  endSession: () => void
  /** Does it, before any answer. */
  carryOut?: () => Promise<void>
}

/** Asks what the wallet does with a transaction, a chain or a text to sign. Fails as the real line does. */
export async function askForApproval(request: PaymentRequest): Promise<void> {
  const { wish, details, endSession, carryOut = async () => {} } = request
  const answer = await askDialog({
    title: 'Test wallet',
    message: `No real money moves. Zorvi asks for ${wish}:\n${details}`,
    buttons: [
      { key: 'decline', text: 'Decline', style: 'cancel' },
      { key: 'end', text: 'End the session', style: 'destructive' },
      { key: 'lose', text: 'Never answer' },
      { key: 'payAndLose', text: 'Confirm and never answer' },
      { key: 'late', text: 'Confirm in 10 seconds' },
      { key: 'pay', text: 'Confirm' },
    ],
  })
  if (answer?.button === 'late') await late()
  if (answer?.button === 'lose') throw expiry()
  if (answer?.button === 'end') {
    endSession()
    throw sessionEnd()
  }
  if (!answer || answer.button === 'decline') throw refusal()
  await carryOut()
  if (answer.button === 'payAndLose') throw expiry()
}
