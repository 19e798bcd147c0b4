import type { Keychain } from '@/platform/keychain/contract'
import { addressOf } from './evmKey'

const SHARES = 'PortalMpc.shares.'
const METADATA = 'PortalMpc.metadata.'
const ADDRESS = 'PortalMpc.Address.'

/** What one client of the wallet service keeps in the device keychain. */
export const deviceShare = (keychain: Keychain, clientId: string) => ({
  read: () => keychain.read(SHARES + clientId),

  async save(privateKey: string): Promise<void> {
    await keychain.write(ADDRESS + clientId, JSON.stringify({ eip155: addressOf(privateKey) }))
    await keychain.write(METADATA + clientId, JSON.stringify({ status: 'completed', savedAt: Date.now() }))
    await keychain.write(SHARES + clientId, privateKey)
  },
})
