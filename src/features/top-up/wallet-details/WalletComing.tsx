import type { ReactNode } from 'react'

/** Only iOS says here that the wallet is being set up; elsewhere the placeholders do. */
export const WalletComing: () => ReactNode = () => null
