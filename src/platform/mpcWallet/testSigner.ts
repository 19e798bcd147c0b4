import { assertStandInsEnabled } from '@/platform/standIns'
import { decryptShare, encryptShare } from './backupCipher'
import { MPC_ERRORS, type MpcWallet, type MpcWalletOptions, type OnWalletProgress } from './contract'
import { deviceShare } from './deviceShare'
import { addressOf, createPrivateKey, signHash } from './evmKey'
import { createSigningApproval } from './signingApproval'
import { walletService, type WalletClient } from './walletService'

function belongsTo(privateKey: string, address: string): boolean {
  try {
    return addressOf(privateKey).toLowerCase() === address.toLowerCase()
  } catch {
    return false
  }
}

/**
 * Stands in for the vendor's wallet. Its signatures are real, but it is not multi-party: this device holds the whole
 * key. With the vendor's wallet, this device would hold one share, and the wallet service another.
 */
export function createTestSigner(options: MpcWalletOptions): MpcWallet {
  assertStandInsEnabled('MPC wallet', 'a test signer with one whole key on this device, not multi-party')

  const { keychain, isSimulator } = options
  const service = walletService(options.apiKey)
  const { on, emit, waitForApproval } = createSigningApproval()

  let cachedClient: Promise<WalletClient> | undefined
  let creation: Promise<string> | undefined

  const shareOf = ({ id }: WalletClient) => deviceShare(keychain, id)

  async function readClient(): Promise<WalletClient> {
    const { handover, ...client } = await service.readClient()
    if (handover) {
      await shareOf(client).save(handover.privateKey)
      await service.registerAddress(addressOf(handover.privateKey))
    }
    return client
  }

  /** Loads the client once. After an error, the next call tries again. */
  function getClient(): Promise<WalletClient> {
    cachedClient ??= readClient().catch(error => {
      cachedClient = undefined
      throw error
    })
    return cachedClient
  }

  /** Returns the key on this device, unless it belongs to another wallet. */
  async function findKey(): Promise<string | undefined> {
    const client = await getClient()
    const key = await shareOf(client).read()
    return key && (!client.address || belongsTo(key, client.address)) ? key : undefined
  }

  /**
   * Returns the address of the wallet. If its key was lost before there was a backup, the wallet counts as missing, and
   * a new key replaces the old one.
   */
  async function findAddress(): Promise<string | undefined> {
    const { address, backedUp } = await getClient()
    return address && (backedUp || (await findKey())) ? address : undefined
  }

  /**
   * Loads the client again if the wallet has no backup yet, because another device or tab may have changed the wallet
   * since.
   */
  async function refetchAddress(): Promise<string | undefined> {
    if (cachedClient && !(await cachedClient).backedUp) cachedClient = undefined
    return findAddress()
  }

  async function requireKey(): Promise<string> {
    const key = await findKey()
    if (!key) throw new Error('The wallet is not on this device')
    return key
  }

  /** Stores the key before the service receives its address, because money sent to an address without a key is lost. */
  async function create(onProgress?: OnWalletProgress): Promise<string> {
    if (!isSimulator && !(await keychain.isAvailable())) throw new Error(MPC_ERRORS.noKeychain)
    if (await findAddress()) throw new Error('The wallet exists already')
    onProgress?.({ status: 'Generating share', done: false })
    const key = (await findKey()) ?? createPrivateKey()
    onProgress?.({ status: 'Storing share', done: false })
    const client = await getClient()
    await shareOf(client).save(key)
    const address = addressOf(key)
    await service.registerAddress(address)
    cachedClient = Promise.resolve({ ...client, address })
    onProgress?.({ status: 'Done', done: true })
    return address
  }

  /** Stores the key of an opened backup. */
  async function restoreKey(key: string) {
    const client = await getClient()
    if (!client.address) throw new Error('There is no wallet to recover')
    if (!belongsTo(key, client.address)) throw new Error('The backup belongs to another wallet')
    if ((await shareOf(client).read()) && !(await findKey())) throw new Error(MPC_ERRORS.recoverSigning)
    await shareOf(client).save(key)
  }

  return {
    on,
    emit,

    doesWalletExist: async () => (await refetchAddress()) !== undefined,
    isWalletOnDevice: async () => (await findKey()) !== undefined,
    isWalletBackedUp: async () => (await getClient()).backedUp,
    async isWalletRecoverable() {
      const { address, backedUp } = await getClient()
      return address !== null && backedUp
    },

    async createWallet(onProgress) {
      // A second call during the creation must not create a second key.
      creation ??= create(onProgress).finally(() => (creation = undefined))
      return { eip155: await creation }
    },

    async backupWallet(method, onProgress, { passwordStorage: { password } }) {
      if (!password) throw new Error('A backup needs a password')
      if (!(await options.backup[method].validateOperations()))
        throw new Error('The backup method is not ready')
      const key = await requireKey()
      onProgress({ status: 'Encrypting share', done: false })
      const cipherText = encryptShare(key, password)
      onProgress({ status: 'Done', done: true })
      return cipherText
    },

    async provisionWallet(cipherText, _method, onProgress, { passwordStorage: { password } }) {
      onProgress({ status: 'Decrypting share', done: false })
      const key = decryptShare(cipherText, password)
      onProgress({ status: 'Storing share', done: false })
      await restoreKey(key).catch((error: Error) => {
        const isBlocked = error.message === MPC_ERRORS.recoverSigning
        throw isBlocked ? error : new Error(`${MPC_ERRORS.notRestored}: ${error.message}`)
      })
      onProgress({ status: 'Done', done: true })
    },

    getAddresses: async () => ({ eip155: await findAddress() }),

    /**
     * If the service has never received the key's address, the key counts as one of two shares, and `createWallet`
     * continues with it.
     */
    async getSigningSharesMetadata() {
      const address = await refetchAddress()
      if (!address && !(await findKey())) return []
      return [
        { id: 'device', status: 'completed' },
        { id: 'service', status: address ? 'completed' : 'incomplete' },
      ]
    },

    async getBackupSharesMetadata() {
      const { backedUp } = await getClient()
      return backedUp ? [{ id: 'password', status: 'completed' }] : []
    },

    getClient: async () => ({ id: (await getClient()).id }),
    getBalances: service.readBalances,
    simulateTransaction: service.simulate,

    async rawSign(hash, chainId) {
      if (!chainId.startsWith('eip155:')) throw new Error(`The wallet does not sign for ${chainId}`)
      const key = await requireKey()
      await waitForApproval({ method: 'raw_sign', params: [hash] })
      return signHash(hash, key)
    },
  }
}
