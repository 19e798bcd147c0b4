/** How the app sends requests to a wallet. */
export type WalletProtocol = 'walletConnect' | 'phantom'

/** Where the customer goes next. "byHand" is the page that shows what to send; "review" means that they stay. */
export type Place = 'review' | 'home' | 'details' | 'byHand'

/** The sheets that the customer can close without choosing one of their buttons. */
type Closed =
  'steps' | 'restartedSteps' | 'notConnected' | 'timeout' | 'wrongWallet' | 'refused' | 'notLinked' | 'paid'

/** What differs between the flows. */
export interface Flow {
  /** False if the wallet pays the customer's own address directly: then nothing has to be ordered. */
  hasOrder: boolean
  /** Whether a chain that the wallet can't switch to gets a sheet of its own. */
  hasNetworkSheet: boolean
  /** What follows when the customer links the wallet that has connected in place of the selected one. */
  afterLinking: 'pay' | 'order'
  /** Milliseconds from the payment to the success sheet. */
  successAfter: Record<WalletProtocol, number>
  leadsTo: Record<WalletProtocol, Record<Closed, Place>>
}

const topUp = {
  hasNetworkSheet: false,
  afterLinking: 'pay',
  successAfter: { walletConnect: 1500, phantom: 0 },
} as const

const staying: Record<Closed, Place> = {
  steps: 'home',
  restartedSteps: 'home',
  notConnected: 'review',
  timeout: 'review',
  wrongWallet: 'review',
  refused: 'review',
  notLinked: 'home',
  paid: 'home',
}

const direct: Record<Closed, Place> = { ...staying, notConnected: 'home', timeout: 'home', paid: 'details' }

const byHand: Record<Closed, Place> = {
  steps: 'byHand',
  restartedSteps: 'byHand',
  notConnected: 'byHand',
  timeout: 'byHand',
  wrongWallet: 'review',
  refused: 'byHand',
  notLinked: 'byHand',
  paid: 'details',
}

export const flows = {
  bridgeTopUp: {
    ...topUp,
    hasOrder: true,
    leadsTo: {
      walletConnect: staying,
      phantom: {
        ...staying,
        restartedSteps: 'details',
        notConnected: 'home',
        refused: 'details',
        paid: 'details',
      },
    },
  },
  directTopUp: { ...topUp, hasOrder: false, leadsTo: { walletConnect: direct, phantom: direct } },
  sale: {
    hasOrder: true,
    hasNetworkSheet: true,
    afterLinking: 'order',
    successAfter: { walletConnect: 3000, phantom: 0 },
    leadsTo: { walletConnect: byHand, phantom: byHand },
  },
} satisfies Record<string, Flow>
