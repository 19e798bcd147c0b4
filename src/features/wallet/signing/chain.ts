import { isStagingBuild } from '@/platform/settings/stagingBuild'

/** Id of the wallet's chain, as the backend expects it. */
export const selectedChainIdForMagicWallet = isStagingBuild ? 421614 : 42161

/** The same chain, as the signer expects it. */
export const selectedSignerChainId = `eip155:${selectedChainIdForMagicWallet}`

/** Statuses of the error that the backend sends while there is no wallet record. The wallet must then be deployed. */
export const MAGIC_WALLET_RETRY_STATUS = ['WAITING_DEPLOYMENT', 'DEPLOYMENT_FAILED', 'NOT_FOUND']
