// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { openCloudFiles } from '@/platform/cloudFiles'
import { askDialog } from '@/platform/dialogs'
import { googleSignIn } from '@/platform/googleSignIn'
import { keychain } from '@/platform/keychain'
import { BACKUP_METHODS, createMpcWallet } from '@/platform/mpcWallet'
import { recoverAddress } from '@/platform/mpcWallet/evmKey'
import { walletOptions } from '@/platform/mpcWallet/walletOptions.fixture'
import { settings } from '@/platform/settings'
import { createSandbox } from '../../../sandbox/app'

vi.mock('@/platform/dialogs', () => ({ askDialog: vi.fn() }))

const HASH = 'c0'.repeat(32)

const sandbox = createSandbox({ log: () => undefined })

async function post<Data>(address: string, body: object, token?: string): Promise<Data> {
  const headers = { device_uuid: 'phone-1', ...(token && { Authorization: `Bearer ${token}` }) }
  const request = new Request(new URL(address, settings.STAND_IN_ADDRESS), {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  })
  return (await sandbox.fetch(request)).json()
}

beforeEach(() => {
  vi.stubGlobal('fetch', (address: string, request: RequestInit) =>
    sandbox.fetch(new Request(address, request)),
  )
})

afterEach(() => vi.unstubAllGlobals())

it('brings a wallet back with the password from the cloud drive', { timeout: 30_000 }, async () => {
  const account = await post<{ id: string; email: string; token: string }>('/sandbox/accounts', {
    preset: 'recovery',
  })
  const signer = await post<{ data: { clientSessionToken: string } }>(
    '/api/portalhq/get-or-create-signer',
    {},
    account.token,
  )
  const wallet = (await createMpcWallet(walletOptions(keychain, signer.data.clientSessionToken)))!
  expect(await wallet.doesWalletExist()).toBe(true)
  expect(await wallet.isWalletOnDevice()).toBe(false)

  vi.mocked(askDialog).mockResolvedValueOnce({ button: 'continue', values: { email: account.email } })
  await googleSignIn.signIn()
  const drive = openCloudFiles()
  drive.setAccessToken((await googleSignIn.getTokens()).accessToken)
  const folder = `/${account.id}-zorvi-wallet-backups`
  expect(await drive.listFolder(folder)).toEqual(['backed-up-password.json'])
  const password = JSON.parse(await drive.readText(`${folder}/backed-up-password.json`))

  const backupMethod = BACKUP_METHODS.password
  const backup = await post<{ data: { cipherText: string } }>(
    '/api/portalhq/user-backup',
    { backupMethod },
    account.token,
  )
  await wallet.provisionWallet(backup.data.cipherText, backupMethod, () => {}, {
    passwordStorage: { password },
  })
  const { eip155 } = await wallet.getAddresses()
  expect(recoverAddress(HASH, await wallet.rawSign(HASH, 'eip155:42161'))).toBe(eip155)
  expect(await wallet.getBalances()).toContainEqual({ symbol: 'EURA', balance: '2480.5' })
  expect(
    await wallet.simulateTransaction({
      to: '0x742d35Cc6634C0532925a3b844Bc454e4438f44e',
      value: '0x2386F26FC10000',
      data: '0x',
    }),
  ).toEqual({ error: { message: 'insufficient funds' } })
})
