import { settings } from '@/platform/settings'
import type { MpcWallet, MpcWalletOptions } from './contract'
import { createTestSigner } from './testSigner'

export { MpcWalletProvider, useMpcWallet } from './context'
export { BACKUP_METHODS, MPC_ERRORS } from './contract'

/** Null in a build without stand-ins: no vendor's wallet is built in, so there is never one that is ready. */
export const createMpcWallet = (options: MpcWalletOptions): MpcWallet | null =>
  settings.STAND_INS ? createTestSigner(options) : null
