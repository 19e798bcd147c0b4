import type { PublicKey, Transaction } from '@solana/web3.js'
import { phantom } from '@/platform/phantom'
import { settings } from '@/platform/settings'
import { loadSolana, type Solana } from '@/platform/solana'

/** Builds the transaction that Phantom shall sign. It may leave the fee payer's signature to Phantom. */
export type TransactionBuilder = (solana: Solana) => Promise<Transaction | undefined>

export interface PhantomTransaction {
  /** The id of the transaction on the chain. */
  signature: string
}

export type PhantomReply =
  | { type: 'refused'; message: string }
  | { type: 'connected'; publicKey: PublicKey }
  | { type: 'disconnected' }
  | { type: 'sent'; transaction: PhantomTransaction }

export const NO_REASON = 'An error occurred while connecting to Phantom'

/** The links by which Phantom answers. */
const REPLIES = {
  connect: 'zorvi://ZorviPhantomConnect',
  disconnect: 'zorvi://onDisconnect',
  signAndSendTransaction: 'zorvi://onSignAndSendTransaction',
}

type Method = keyof typeof REPLIES

const methods = Object.keys(REPLIES) as Method[]

/** Which request a link answers; nothing for every other link. */
export const replyMethodOf = (link: string): Method | undefined =>
  methods.find(method => link.startsWith(REPLIES[method]))

export const phantomBuildUrl = (method: Method, parameters: Record<string, string>): string =>
  `${settings.PHANTOM_ADDRESS}ul/v1/${method}?${new URLSearchParams(parameters)}`

const loadPayload = () => import('@/platform/phantom/payload')

/**
 * One screen's line to the Phantom app. Phantom is asked by a link and answers by another, both sealed with keys that
 * only this line knows: they are gone with it.
 */
export function createPhantomClient() {
  let loading: ReturnType<typeof load> | undefined
  let sharedSecret: Uint8Array | undefined
  let session: string | undefined
  /** Only this question has an answer: any app can open a link that looks like one, and another line may have asked. */
  let lastAsked: Method | undefined
  let isWaiting = false

  async function load() {
    const [payload, solana] = await Promise.all([loadPayload(), loadSolana()])
    return { payload, solana, keys: payload.createKeyPair() }
  }

  /** What failed to arrive is fetched again the next time. */
  function ready() {
    loading ??= load().catch(error => {
      loading = undefined
      throw new Error('Network error', { cause: error })
    })
    return loading
  }

  async function ask(method: Method, parameters: Record<string, string>) {
    lastAsked = method
    isWaiting = true
    await phantom.open(phantomBuildUrl(method, parameters))
  }

  async function askSealed(method: Method, question: object) {
    const { payload, keys } = await ready()
    const [nonce, sealed] = payload.encryptPayload({ session, ...question }, sharedSecret)
    await ask(method, {
      dapp_encryption_public_key: payload.toBase58(keys.publicKey),
      nonce: payload.toBase58(nonce),
      redirect_link: REPLIES[method],
      payload: payload.toBase58(sealed),
    })
  }

  async function open(link: string): Promise<PhantomReply> {
    const { payload, solana, keys } = await ready()
    const answer = Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))
    const { errorCode, errorMessage, nonce = '', data = '' } = answer
    if (errorCode) return { type: 'refused', message: errorMessage || NO_REASON }

    const method = replyMethodOf(link)
    if (method === 'connect') {
      const secret = payload.sharedSecretOf(answer.phantom_encryption_public_key ?? '', keys.secretKey)
      const opened = payload.decryptPayload<{ public_key: string; session: string }>(data, nonce, secret)
      const publicKey = new solana.PublicKey(opened.public_key)
      sharedSecret = secret
      session = opened.session
      return { type: 'connected', publicKey }
    }
    if (method === 'disconnect') {
      sharedSecret = undefined
      session = undefined
      return { type: 'disconnected' }
    }
    return { type: 'sent', transaction: payload.decryptPayload(data, nonce, sharedSecret) }
  }

  return {
    ready,
    hasAsked: (method: Method) => method === lastAsked,
    /** The last question has had no answer that could be read. */
    isWaiting: () => isWaiting,
    sharedSecret: () => sharedSecret,

    async connect() {
      const { payload, keys } = await ready()
      await ask('connect', {
        dapp_encryption_public_key: payload.toBase58(keys.publicKey),
        cluster: 'mainnet-beta',
        app_url: settings.WEBSITE_ADDRESS,
        redirect_link: REPLIES.connect,
      })
    },

    disconnect: () => askSealed('disconnect', {}),

    async signAndSendTransaction(build: TransactionBuilder) {
      const { payload, solana } = await ready()
      const transaction = await build(solana)
      if (!transaction) throw new Error('There is no transaction to sign')
      const bytes = transaction.serialize({ requireAllSignatures: false })
      await askSealed('signAndSendTransaction', { transaction: payload.toBase58(bytes) })
    },

    /** Reads an answer of Phantom. Throws when it was not sealed for this line. */
    async read(link: string): Promise<PhantomReply> {
      const reply = await open(link)
      isWaiting = false
      return reply
    },
  }
}
