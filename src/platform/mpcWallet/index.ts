import { settings } from '@/platform/settings'
import type { MpcWallet, MpcWalletOptions } from './contract'

export { MpcWalletProvider, useMpcWallet } from './context'
export { BACKUP_METHODS, MPC_ERRORS } from './contract'

/**
 * Resolves to null in a build without stand-ins, because the app contains no vendor's wallet. The signer is loaded only
 * here, which keeps its cryptography out of the start of the app.
 */
export async function createMpcWallet(options: MpcWalletOptions): Promise<MpcWallet | null> {
  if (!settings.STAND_INS) return null
  const { createTestSigner } = await import('./testSigner')
  return createTestSigner(options)
}
