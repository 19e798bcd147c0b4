import type { Keychain } from '@/platform/keychain/contract'
import { addressOf } from './evmKey'
import { shareEntries } from './shareEntries'

/** Reads and writes the wallet's key in the device's keychain, for one client of the wallet service. */
export function deviceShare(keychain: Keychain, clientId: string) {
  const { share, metadata, address } = shareEntries(clientId)
  return {
    read: () => keychain.read(share),

    async save(privateKey: string): Promise<void> {
      await keychain.write(address, JSON.stringify({ eip155: addressOf(privateKey) }))
      await keychain.write(metadata, JSON.stringify({ status: 'completed', savedAt: Date.now() }))
      await keychain.write(share, privateKey)
    },
  }
}
