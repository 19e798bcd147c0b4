import { createContext, useContext } from 'react'
import type { MpcWallet } from './contract'

const MpcWalletContext = createContext<MpcWallet | null>(null)

export const MpcWalletProvider = MpcWalletContext.Provider

/** The wallet of the signed-in user; null as long as there is none. */
export const useMpcWallet = (): MpcWallet | null => useContext(MpcWalletContext)
