import { createContext, useContext } from 'react'
import type { MpcWallet } from './contract'

const MpcWalletContext = createContext<MpcWallet | null>(null)

export const MpcWalletProvider = MpcWalletContext.Provider

/** The wallet of the signed-in user, or null if there is none yet. */
export const useMpcWallet = (): MpcWallet | null => useContext(MpcWalletContext)
