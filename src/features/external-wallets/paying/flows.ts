/** How the app asks a wallet to pay. */
export type WalletProtocol = 'walletConnect' | 'phantom'

/** Where the customer gets to. "byHand" is the page that tells what to send, "review" means that they stay. */
export type Place = 'review' | 'home' | 'details' | 'byHand'

/** What is closed without a choice. */
type Closed =
  'steps' | 'restartedSteps' | 'notConnected' | 'timeout' | 'wrongWallet' | 'refused' | 'notLinked' | 'paid'

/** What one flow has of its own. */
export interface Flow {
  /** Otherwise the wallet pays the customer's own address, and nothing has to be ordered. */
  hasOrder: boolean
  /** A chain that the wallet cannot switch to gets a sheet of its own. */
  hasNetworkSheet: boolean
  /** What follows once another wallet than the chosen one has been linked. */
  afterLinking: 'pay' | 'order'
  /** From the payment to the success sheet. */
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
