import { askDialog } from '@/platform/dialogs'
import { plainStore } from '@/platform/keyValueStore'
import type { WalletSession } from './contract'

const STORED = 'wc@test-wallet'
const DELAY_MS = 10_000

/** The address and the name of the wallet. A tester can change them to simulate another linked wallet. */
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

/** A wallet's refusal arrives as a plain object, not as an `Error`. */
export const refusal = () => ({ code: 5000, message: 'User rejected.' })

/** The library's own error when the wallet does not respond. */
const expiry = () => Object.assign(new Error('Request expired. Please try again.'), { code: 6 })
export const sessionEnd = () => ({ code: 6000, message: 'User disconnected.' })

const delay = () => new Promise<void>(resolve => setTimeout(resolve, DELAY_MS))

/** Asks the tester how the wallet responds to a new connection. */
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
  if (answer.button === 'late') await delay()
  return { topic, address, peer: { metadata: { name } } }
}

interface PaymentRequest {
  /** What the app asks for, such as "a payment". */
  kind: string
  details: string
  endSession: () => void
  /** Carries out the request before the wallet responds. */
  carryOut?: () => Promise<void>
}

/**
 * Asks the tester how the wallet responds to a transaction, a new chain or a text to sign. Rejects as a real connection
 * does.
 */
export async function askForApproval(request: PaymentRequest): Promise<void> {
  const { kind, details, endSession, carryOut = async () => {} } = request
  const answer = await askDialog({
    title: 'Test wallet',
    message: `No real money moves. Zorvi asks for ${kind}:\n${details}`,
    buttons: [
      { key: 'decline', text: 'Decline', style: 'cancel' },
      { key: 'end', text: 'End the session', style: 'destructive' },
      { key: 'lose', text: 'Never answer' },
      { key: 'payAndLose', text: 'Confirm and never answer' },
      { key: 'late', text: 'Confirm in 10 seconds' },
      { key: 'pay', text: 'Confirm' },
    ],
  })
  if (answer?.button === 'late') await delay()
  if (answer?.button === 'lose') throw expiry()
  if (answer?.button === 'end') {
    endSession()
    throw sessionEnd()
  }
  if (!answer || answer.button === 'decline') throw refusal()
  await carryOut()
  if (answer.button === 'payAndLose') throw expiry()
}
