import type { Keychain } from '@/platform/keychain/contract'
import { addressOf } from './evmKey'
import { shareEntries } from './shareEntries'

/** What one client of the wallet service keeps in the device keychain. */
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
