import { isStagingBuild } from '@/platform/settings/stagingBuild'

/** The chain of the wallet, as a number for the backend. */
export const selectedChainIdForMagicWallet = isStagingBuild ? 421614 : 42161

/** The same chain as the signer names it. */
export const selectedSignerChainId = `eip155:${selectedChainIdForMagicWallet}`

/** Reasons for which the backend has no wallet record yet: the wallet is to be built again. */
export const MAGIC_WALLET_RETRY_STATUS = ['WAITING_DEPLOYMENT', 'DEPLOYMENT_FAILED', 'NOT_FOUND']
