/**
 * The library for Ethereum and compatible chains: a client for wallets, exact conversion of units, and the table of
 * chains.
 */
export type Evm = typeof import('./client')

/** The library is large, so it is loaded only when a payment starts. */
export const loadEvm = (): Promise<Evm> => import('./client')
