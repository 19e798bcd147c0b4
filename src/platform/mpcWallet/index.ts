import { settings } from '@/platform/settings'
import type { MpcWallet, MpcWalletOptions } from './contract'

export { MpcWalletProvider, useMpcWallet } from './context'
export { BACKUP_METHODS, MPC_ERRORS } from './contract'

/**
 * Null in a build without stand-ins: no vendor's wallet is built in, so there is never one that is ready.
 * The signer is loaded here and not before, which keeps its cryptography out of the start of the app.
 */
export async function createMpcWallet(options: MpcWalletOptions): Promise<MpcWallet | null> {
  if (!settings.STAND_INS) return null
  const { createTestSigner } = await import('./testSigner')
  return createTestSigner(options)
}
