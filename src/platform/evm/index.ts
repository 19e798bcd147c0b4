/** What the library for Ethereum and its like gives: a client for wallets, exact units, and the table of chains. */
export type Evm = typeof import('./client')

/** The library is large: it is fetched when a payment starts. */
export const loadEvm = (): Promise<Evm> => import('./client')
