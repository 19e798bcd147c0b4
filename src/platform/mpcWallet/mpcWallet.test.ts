import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { Keychain } from '@/platform/keychain/contract'
import { settings } from '@/platform/settings'
import { createMpcWallet } from '.'
import { BACKUP_METHODS, MPC_ERRORS, type MpcWallet } from './contract'
import { addressOf, createPrivateKey, recoverAddress } from './evmKey'
import { walletOptions } from './walletOptions.fixture'

const HASH = 'c0'.repeat(32)
const CHAIN = 'eip155:42161'
const PASSWORD = 'kB7vQ2mZx9Lr4TfYc8Wd1N'

let entries: Map<string, string>
let screenLock: boolean
let service: { address: string | null; backedUp: boolean; handover?: { privateKey: string } }

const keychain: Keychain = {
  isAvailable: async () => screenLock,
  services: async () => [...entries.keys()],
  read: async name => entries.get(name),
  write: async (name, password) => void entries.set(name, password),
  reset: async name => void entries.delete(name),
}

const responses: Record<string, (body: { address: string }) => unknown> = {
  client: () => ({ id: 'client-1', ...service }),
  address: ({ address }) => {
    service.address = address
    delete service.handover
    return {}
  },
}

const secret = (password: string) => ({ passwordStorage: { password } })

const options = walletOptions(keychain, 'session')

const signIn = async () => (await createMpcWallet(options))!

async function expectToSign(wallet: MpcWallet) {
  const { eip155 } = await wallet.getAddresses()
  expect(recoverAddress(HASH, await wallet.rawSign(HASH, CHAIN))).toBe(eip155)
}

beforeEach(() => {
  entries = new Map()
  screenLock = true
  service = { address: null, backedUp: false }
  vi.stubGlobal('fetch', async (address: string, request: RequestInit) => {
    const response = responses[address.split('/mpc/')[1]!]!(JSON.parse(String(request.body ?? '{}')))
    return Response.json(response)
  })
})

afterEach(() => {
  settings.STAND_INS = true
  vi.unstubAllGlobals()
})

it('creates only one wallet for several calls at once, and signs with its key', async () => {
  const wallet = await signIn()
  expect(await wallet.doesWalletExist()).toBe(false)
  const [first, second] = await Promise.all([wallet.createWallet(), wallet.createWallet()])
  expect(second).toEqual(first)
  expect(service.address).toBe(first.eip155)
  await expectToSign(wallet)
  await expectToSign(await signIn())
  await expect(wallet.createWallet()).rejects.toThrow('exists already')
})

it('keeps the new key if its address did not reach the service', async () => {
  const { address } = responses
  responses.address = () => {
    throw new Error('offline')
  }
  await expect((await signIn()).createWallet()).rejects.toThrow('offline')
  const kept = entries.get('PortalMpc.shares.client-1')!
  responses.address = address!
  expect(await (await signIn()).createWallet()).toEqual({ eip155: addressOf(kept) })
})

it('makes no wallet on a phone without screen lock', async () => {
  screenLock = false
  await expect((await signIn()).createWallet()).rejects.toThrow(MPC_ERRORS.noKeychain)
  expect(entries.size).toBe(0)
})

it('recovers a share that is missing on this device, with the right password only', async () => {
  const wallet = await signIn()
  await wallet.createWallet()
  const cipherText = await wallet.backupWallet(BACKUP_METHODS.password, () => {}, secret(PASSWORD))
  service.backedUp = true
  entries.clear()

  const elsewhere = await signIn()
  const recover = (password: string) =>
    elsewhere.provisionWallet(cipherText, BACKUP_METHODS.password, () => {}, secret(password))
  expect(await elsewhere.isWalletRecoverable()).toBe(true)
  expect(await elsewhere.isWalletOnDevice()).toBe(false)
  await expect(elsewhere.rawSign(HASH, CHAIN)).rejects.toThrow('not on this device')

  await expect(recover('wrong')).rejects.toThrow('The password does not open the wallet backup')
  expect(entries.size).toBe(0)

  entries.set('PortalMpc.shares.client-1', createPrivateKey())
  await expect(recover(PASSWORD)).rejects.toThrow(MPC_ERRORS.recoverSigning)
  await keychain.reset('PortalMpc.shares.client-1')

  await recover(PASSWORD)
  await expectToSign(elsewhere)
})

it('takes over the key of an account that came with a wallet, also after storing it has failed once', async () => {
  const privateKey = createPrivateKey()
  service = { address: addressOf(privateKey), backedUp: true, handover: { privateKey } }
  vi.spyOn(keychain, 'write').mockRejectedValueOnce(new Error('The app was closed'))
  await expect((await signIn()).getAddresses()).rejects.toThrow()
  await expectToSign(await signIn())
  expect(service.handover).toBeUndefined()
  await expectToSign(await signIn())
})

it('signs only approved requests if there is a listener for them', async () => {
  const wallet = await signIn()
  await wallet.createWallet()
  const seen = vi.fn()
  wallet.on('portal_signingRequested', seen)
  const signature = wallet.rawSign(HASH, CHAIN)
  await vi.waitFor(() => expect(seen).toHaveBeenCalled())
  const signed = vi.fn()
  void signature.then(signed)
  wallet.emit('portal_signingApproved', { method: 'raw_sign', params: ['another'] })
  await new Promise(resolve => setTimeout(resolve))
  expect(signed).not.toHaveBeenCalled()
  wallet.emit('portal_signingApproved', seen.mock.calls[0]![0])
  expect(recoverAddress(HASH, await signature)).toBe(service.address)
})

it('is never ready in a build without stand-ins', async () => {
  settings.STAND_INS = false
  expect(await createMpcWallet(options)).toBeNull()
})
