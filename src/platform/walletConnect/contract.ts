/** What a wallet app shows about the app that wants to connect. */
export interface IProviderMetadata {
  name: string
  description: string
  url: string
  icons: string[]
  redirect?: { native?: string; universal?: string }
}

export interface Namespace {
  methods: string[]
  chains: string[]
  events: string[]
  rpcMap?: Record<string, string>
}

/** What a session must allow, and what it may allow beyond that. */
export interface SessionParams {
  namespaces: Record<string, Namespace>
  optionalNamespaces?: Record<string, Namespace>
}

export interface WalletSession {
  topic: string
  /** The wallet app at the other end. */
  peer: { metadata: { name: string } }
}

export interface ProviderOptions {
  projectId: string
  /** The library's own relay when absent. */
  relayUrl?: string
  metadata: IProviderMetadata
}

/** The line to one wallet app, whichever it is. */
export interface IProvider {
  /** Present from the start when a session of an earlier run is still alive. */
  readonly session: WalletSession | undefined
  /**
   * Asks for a new session. Its code comes by `onPairingUri` before the wallet answers. Rejects when the wallet
   * refuses (see `wasRefused`), when the code expires, and without a network.
   */
  connect(sessionParams: SessionParams): Promise<WalletSession | undefined>
  /** A JSON-RPC request to the wallet of the session. */
  request<Answer = unknown>(request: { method: string; params?: object }): Promise<Answer>
  disconnect(): Promise<void>
  onPairingUri(listener: (uri: string) => void): void
  /** Hears the topic of every session that ends, whichever side ended it. It may hear one twice. */
  onSessionDeleted(listener: (topic: string) => void): void
}

/** The protocol's codes for "the customer said no" begin with 5000. */
const REFUSALS = { from: 5000, below: 6000 }

/** Whether somebody refused in the wallet app; any other failure has to do with the line. */
export function wasRefused(failure: unknown): boolean {
  const code = (failure as { code?: unknown } | undefined)?.code
  return typeof code === 'number' && code >= REFUSALS.from && code < REFUSALS.below
}

/**
 * The library asks a wallet nothing on a chain that its session does not allow. Some wallets change to a new chain and
 * tell the session only later, or never.
 */
export const wasNeverSent = (failure: unknown): boolean =>
  failure instanceof Error && failure.message.startsWith('Missing or invalid. request()')
