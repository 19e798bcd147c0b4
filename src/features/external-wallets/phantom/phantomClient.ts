import type { PublicKey, Transaction } from '@solana/web3.js'
import { phantom } from '@/platform/phantom'
import { settings } from '@/platform/settings'
import { loadSolana, type Solana } from '@/platform/solana'
import { logger } from '@/services/log/logger'

/** Builds the transaction that Phantom signs. The fee payer's signature may be missing: Phantom adds it. */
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

/** The links that Phantom opens to reply. */
const REPLIES = {
  connect: 'zorvi://ZorviPhantomConnect',
  disconnect: 'zorvi://onDisconnect',
  signAndSendTransaction: 'zorvi://onSignAndSendTransaction',
}

type Method = keyof typeof REPLIES

const methods = Object.keys(REPLIES) as Method[]

/** The request that a link replies to. Undefined for every other link. */
export const replyMethodOf = (link: string): Method | undefined =>
  methods.find(method => link.startsWith(REPLIES[method]))

export const phantomBuildUrl = (method: Method, parameters: Record<string, string>): string =>
  `${settings.PHANTOM_ADDRESS}ul/v1/${method}?${new URLSearchParams(parameters)}`

const loadPayload = () => import('@/platform/phantom/payload')

/**
 * A screen's connection to the Phantom app. Requests and replies are links, encrypted with keys that only this client
 * has. The keys are gone with the client.
 */
export function createPhantomClient() {
  let loading: ReturnType<typeof load> | undefined
  let sharedSecret: Uint8Array | undefined
  let session: string | undefined
  /**
   * Only a reply to this request counts. Any app can open a link that looks like a reply, and another client may have
   * sent a request of its own.
   */
  let lastRequest: Method | undefined
  let isWaiting = false

  async function load() {
    const [payload, solana] = await Promise.all([loadPayload(), loadSolana()])
    return { payload, solana, keys: payload.createKeyPair() }
  }

  /** Loads the libraries. After a failure, the next call loads them again. */
  function ready() {
    loading ??= load().catch(error => {
      loading = undefined
      throw new Error('Network error', { cause: error })
    })
    return loading
  }

  async function sendRequest(method: Method, parameters: Record<string, string>) {
    lastRequest = method
    isWaiting = true
    await phantom.open(phantomBuildUrl(method, parameters))
  }

  async function sendEncrypted(method: Method, request: object) {
    const { payload, keys } = await ready()
    const [nonce, encrypted] = payload.encryptPayload({ session, ...request }, sharedSecret)
    await sendRequest(method, {
      dapp_encryption_public_key: payload.toBase58(keys.publicKey),
      nonce: payload.toBase58(nonce),
      redirect_link: REPLIES[method],
      payload: payload.toBase58(encrypted),
    })
  }

  async function readReply(link: string): Promise<PhantomReply> {
    const { payload, solana, keys } = await ready()
    const parameters = Object.fromEntries(new URLSearchParams(link.slice(link.indexOf('?') + 1)))
    const { errorCode, errorMessage, nonce = '', data = '' } = parameters
    if (errorCode) return { type: 'refused', message: errorMessage || NO_REASON }

    const method = replyMethodOf(link)
    if (method === 'connect') {
      logger.info('Phantom Connected')
      const secret = payload.sharedSecretOf(parameters.phantom_encryption_public_key ?? '', keys.secretKey)
      const decrypted = payload.decryptPayload<{ public_key: string; session: string }>(data, nonce, secret)
      const publicKey = new solana.PublicKey(decrypted.public_key)
      sharedSecret = secret
      session = decrypted.session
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
    hasRequested: (method: Method) => method === lastRequest,
    /** The last request has had no readable reply yet. */
    isWaiting: () => isWaiting,
    sharedSecret: () => sharedSecret,

    async connect() {
      const { payload, keys } = await ready()
      await sendRequest('connect', {
        dapp_encryption_public_key: payload.toBase58(keys.publicKey),
        cluster: 'mainnet-beta',
        app_url: settings.WEBSITE_ADDRESS,
        redirect_link: REPLIES.connect,
      })
    },

    disconnect: () => sendEncrypted('disconnect', {}),

    async signAndSendTransaction(build: TransactionBuilder) {
      const { payload, solana } = await ready()
      const transaction = await build(solana)
      if (!transaction) throw new Error('There is no transaction to sign')
      const bytes = transaction.serialize({ requireAllSignatures: false })
      await sendEncrypted('signAndSendTransaction', { transaction: payload.toBase58(bytes) })
    },

    /**
     * Reads a reply of Phantom. Throws if an account or a transaction was not encrypted for this client. Refusals and
     * replies to `disconnect` are accepted unencrypted.
     */
    async read(link: string): Promise<PhantomReply> {
      const reply = await readReply(link)
      isWaiting = false
      return reply
    },
  }
}
