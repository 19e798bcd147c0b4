/** What Solana's library gives: classes to build transactions with, and `connection`. */
export type Solana = typeof import('./client')

/** The library is large: it is fetched by the first screen that may pay from a Solana wallet. */
export const loadSolana = (): Promise<Solana> => import('./client')
