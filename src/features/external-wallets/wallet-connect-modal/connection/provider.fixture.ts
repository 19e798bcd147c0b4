import { vi } from 'vitest'
import type { IProvider, WalletSession } from '@/platform/walletConnect/contract'

/** The error when the customer refuses in the wallet app. */
export const refusal = Object.assign(new Error('User rejected.'), { code: 5000 })

const sessionOf = (topic: string): WalletSession => ({ topic, peer: { metadata: { name: 'Rainbow' } } })

/** A provider whose wallet responds as the test says. Its pairing codes are "wc:1", "wc:2" and so on. */
export function createFakeProvider(restoredTopic?: string) {
  const pending: { resolve: (session: WalletSession) => void; reject: (error: Error) => void }[] = []
  let onUri: (uri: string) => void
  let onDeleted: (topic: string) => void
  let session = restoredTopic ? sessionOf(restoredTopic) : undefined
  const request = vi.fn(async (): Promise<unknown> => ['0xAbc'])

  const provider: IProvider = {
    get session() {
      return session
    },
    connect: () =>
      new Promise((resolve, reject) => {
        pending.push({ resolve, reject })
        onUri(`wc:${pending.length}`)
      }),
    request: request as IProvider['request'],
    disconnect: vi.fn(async () => {
      const topic = session?.topic ?? ''
      session = undefined
      onDeleted(topic)
    }),
    onPairingUri: listener => void (onUri = listener),
    onSessionDeleted: listener => void (onDeleted = listener),
  }

  function approve(topic: string) {
    session = sessionOf(topic)
    pending.at(-1)!.resolve(session)
  }
  return { provider, pending, request, approve }
}
