import type { Keychain } from '@/platform/keychain/contract'
import { BACKUP_METHODS, type MpcWalletOptions } from './contract'

/** Options for a wallet in a test, with a password storage that stores nothing. */
export const walletOptions = (keychain: Keychain, apiKey: string): MpcWalletOptions => ({
  apiKey,
  backup: {
    [BACKUP_METHODS.password]: {
      delete: async () => true,
      read: async () => '',
      write: async () => '',
      validateOperations: async () => true,
    },
  },
  gatewayConfig: { 'eip155:1': '' },
  isSimulator: false,
  keychain,
  featureFlags: { enableSdkPerformanceMetrics: true },
})
