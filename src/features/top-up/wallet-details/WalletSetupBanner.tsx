import type { ReactNode } from 'react'

/** Only iOS shows a banner while the wallet is being set up. On other platforms the placeholders are enough. */
export const WalletSetupBanner: () => ReactNode = () => null
