import { createEmitter } from '@/platform/createEmitter'
import { randomBytes } from '@/platform/runtime'
import { callSandbox, assertStandInsEnabled } from '@/platform/standIns'
import type { IProvider } from './contract'
import {
  askForApproval,
  askForSession,
  keepSession,
  readStored,
  sessionEnd,
  type TestSession,
} from './testWallet'

/** The real relay takes about as long to return a pairing code. */
const RELAY_MS = 300
/** After this time a pairing code has expired. */
const EXPIRY_MS = 300_000

const hex = (length: number) =>
  Array.from(randomBytes(length), byte => byte.toString(16).padStart(2, '0')).join('')

const pause = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** The functions that pass the wallet's response to a waiting connection, by the topic in its pairing code. */
const waiting = new Map<string, (response: Promise<TestSession>) => void>()

/** Opens the test wallet instead of a real wallet app. `address` is a pairing code, or a link that contains one. */
export function openTestWallet(address: string): void {
  if (address.startsWith('not-installed:')) throw new Error('No app takes this address')
  const [, topic = ''] = /wc:(\w+)@2/.exec(decodeURIComponent(address)) ?? []
  waiting.get(topic)?.(askForSession(hex(32)))
}

/**
 * The data of a token transfer: the recipient and the amount in base units, in fields of 32 bytes. The recipient's
 * address is in the last 20 bytes of its field.
 */
const TOKEN_CALL = /^0xa9059cbb0{24}(\w{40})(\w{64})$/i

/** Adds a payment to the sandbox's chain, so that the recipient receives it. */
async function publish(txId: string, params: unknown): Promise<void> {
  const [payment] = params as { from: string; to: string; data?: string }[]
  const [, payee, units] = TOKEN_CALL.exec(payment?.data ?? '') ?? []
  const token = payee && { to: `0x${payee}`, contract: payment?.to, units: String(BigInt(`0x${units}`)) }
  const body = { txId, from: payment?.from, to: payment?.to, ...token }
  await callSandbox('chain/payments', { method: 'POST', body }).catch(() => {})
}

/** Stands in for the relay and the wallet app behind it. */
export async function createTestProvider(): Promise<IProvider> {
  assertStandInsEnabled('Wallet pairing')
  const uris = createEmitter<string>()
  const deleted = createEmitter<string>()
  let { session } = readStored()
  let chainId = '0x1'

  function end() {
    const topic = session?.topic
    session = undefined
    keepSession()
    if (topic) deleted.emit(topic)
  }

  const approve = (kind: string, params: unknown, carryOut?: () => Promise<void>) =>
    askForApproval({ kind, details: JSON.stringify(params), endSession: end, carryOut })

  const handlers: Record<string, (params: unknown) => unknown> = {
    eth_accounts: () => (session ? [session.address] : []),
    eth_chainId: () => chainId,
    async wallet_addEthereumChain(params) {
      await approve('a new chain', params)
      return null
    },
    async wallet_switchEthereumChain(params) {
      await approve('another chain', params)
      chainId = (params as { chainId: string }[])[0]?.chainId ?? chainId
      return null
    },
    async eth_sendTransaction(params) {
      const txId = `0x${hex(32)}`
      await approve('a payment', params, () => publish(txId, params))
      return txId
    },
    async personal_sign(params) {
      await approve('a signature', params)
      return `0x${hex(65)}`
    },
  }

  return {
    get session() {
      return session
    },

    async connect() {
      await pause(RELAY_MS)
      const topic = hex(32)
      const response = new Promise<TestSession>((resolve, reject) => {
        waiting.set(topic, resolve)
        setTimeout(() => reject(new Error('Proposal expired')), EXPIRY_MS)
      }).finally(() => waiting.delete(topic))
      uris.emit(`wc:${topic}@2?relay-protocol=irn&symKey=${hex(32)}`)
      session = await response
      keepSession(session)
      return session
    },

    async request<Result>({ method, params }: { method: string; params?: object }) {
      const handler = handlers[method]
      if (!session || !handler) throw new Error(`The test wallet does not support ${method}`)
      const { topic } = session
      const result = await handler(params)
      // The session has ended in the meantime. The wallet may have carried out the request, but its response can no
      // longer arrive.
      if (session?.topic !== topic) throw sessionEnd()
      return result as Result
    },

    disconnect: async () => end(),
    onPairingUri: listener => void uris.subscribe(listener),
    onSessionDeleted: listener => void deleted.subscribe(listener),
  }
}
