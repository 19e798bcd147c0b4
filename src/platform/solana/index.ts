/** Solana's library: classes that build transactions, and `connection`. */
export type Solana = typeof import('./client')

/** The library is large, so it is loaded only by a screen that can pay from a Solana wallet. */
export const loadSolana = (): Promise<Solana> => import('./client')
