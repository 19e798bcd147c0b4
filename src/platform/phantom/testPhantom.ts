import bs58 from 'bs58'
import nacl from 'tweetnacl'
import { askDialog } from '@/platform/dialogs'
import { plainStore } from '@/platform/keyValueStore'
import { randomBytes } from '@/platform/runtime'
import { enterStandIn } from '@/platform/standIns'
import { createKeyPair, decryptPayload, encryptPayload, sharedSecretOf } from './payload'

const STORED = 'testPhantomSeed'

/** Where pages in other tabs hand links over to the app. */
const CHANNEL = 'zorvi-links'

/** The same in every run: a linked wallet is paid from later. */
function accountSeed(): Uint8Array {
  const stored = plainStore.get(STORED)
  if (stored) return bs58.decode(stored)
  const seed = randomBytes(nacl.sign.seedLength)
  plainStore.set(STORED, bs58.encode(seed))
  return seed
}

export type PhantomDecision = 'accept' | 'decline' | 'nonsense'

/** Stands in for the Phantom app: it opens what was sealed for it, and seals what it answers. */
export function createTestPhantom(seed = accountSeed()) {
  const keys = createKeyPair()
  const address = bs58.encode(nacl.sign.keyPair.fromSeed(seed).publicKey)
  const session = bs58.encode(randomBytes(32))

  function answer(method: string, asked: URLSearchParams): Record<string, string> {
    const secret = sharedSecretOf(asked.get('dapp_encryption_public_key') ?? '', keys.secretKey)
    const seal = (payload: object) => {
      const [nonce, data] = encryptPayload(payload, secret)
      return { nonce: bs58.encode(nonce), data: bs58.encode(data) }
    }
    if (method === 'connect') {
      return {
        phantom_encryption_public_key: bs58.encode(keys.publicKey),
        ...seal({ public_key: address, session }),
      }
    }
    const sent = decryptPayload<{ session: string }>(
      asked.get('payload') ?? '',
      asked.get('nonce') ?? '',
      secret,
    )
    if (sent.session !== session) return { errorCode: '4100', errorMessage: 'This app is not connected' }
    return method === 'disconnect' ? {} : seal({ signature: bs58.encode(randomBytes(64)) })
  }

  return {
    address,
    /** The link with which the app is answered. */
    reply(request: string, decision: PhantomDecision = 'accept'): string {
      const { pathname, searchParams } = new URL(request)
      const method = pathname.split('/').at(-1) ?? ''
      const answers = {
        accept: () => answer(method, searchParams),
        decline: () => ({ errorCode: '4001', errorMessage: 'User rejected the request.' }),
        nonsense: () => ({ ...answer(method, searchParams), data: bs58.encode(randomBytes(80)) }),
      }
      const query = new URLSearchParams(answers[decision]())
      return `${searchParams.get('redirect_link')}?${query}`
    },
  }
}

let testPhantom: ReturnType<typeof createTestPhantom> | undefined

/** Asks whoever tests what Phantom answers, and answers so. */
export async function askTestPhantom(request: string): Promise<void> {
  enterStandIn('Phantom')
  testPhantom ??= createTestPhantom()
  const asked = await askDialog({
    title: 'Phantom test wallet',
    message: `This is not Phantom, and no real money moves. Zorvi asks it to ${wishOf(request)}.`,
    buttons: [
      { key: 'decline', text: 'Decline', style: 'cancel' },
      { key: 'nonsense', text: 'Answer nonsense' },
      { key: 'accept', text: 'Confirm' },
    ],
  })
  const url = testPhantom.reply(request, (asked?.button as PhantomDecision | undefined) ?? 'decline')
  const channel = new BroadcastChannel(CHANNEL)
  channel.postMessage({ url })
  channel.close()
}

const wishOf = (request: string) => (request.includes('/signAndSendTransaction?') ? 'pay' : 'connect')
