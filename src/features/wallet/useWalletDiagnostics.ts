import { restartApp } from '@/platform/appRestart'
import { askDialog } from '@/platform/dialogs'
import { keychain } from '@/platform/keychain'
import { useMpcWallet } from '@/platform/mpcWallet'
import { otaUpdates } from '@/platform/otaUpdates'
import { showError } from '@/services/messageSheet/showError'
import { clearSignerEntries, readBackupShare, restoreShare, type Backup } from './backup/restoreWallet'
import { storedBackupPassword } from './setup/backupPassword'
import type { WalletLog } from './setup/useWalletLog'

const RESTART_AFTER = 1000

/** 0.01 of the chain's own coin. This transaction is only simulated, never sent. */
const TEST_TRANSACTION = {
  to: '0x742d35Cc6634C0532925a3b844Bc454e4438f44e',
  value: '0x2386F26FC10000',
  data: '0x',
}

async function askPassword(): Promise<string | undefined> {
  const answer = await askDialog({
    title: 'Enter password',
    message: 'Enter your password to recover your wallet',
    fields: [{ name: 'password', label: 'Password', secret: true }],
    buttons: [
      { key: 'cancel', text: 'Cancel', style: 'cancel' },
      { key: 'ok', text: 'OK' },
    ],
  })
  return answer?.button === 'ok' ? answer.values.password : undefined
}

/** Inspects and repairs the wallet's signer from the developer menu. */
export function useWalletDiagnostics({ log, logError, recordFailure }: WalletLog) {
  const portal = useMpcWallet()

  /** Logs the result of an operation, or its error. */
  async function inspect<Data>(name: string, read: () => Promise<Data> | undefined) {
    try {
      const response = await read()
      log(`${name}:`, response ?? null)
      return response
    } catch (error) {
      logError(`${name} Error:`, error)
      return undefined
    }
  }

  /** Logs the result of an operation, and ignores an error. */
  const logResult = <Data>(name: string, read: () => Promise<Data> | undefined) =>
    read()?.then(
      response => {
        log(`${name}:`, response)
        return response
      },
      () => undefined,
    )

  async function handleGetWalletAddress() {
    try {
      const addresses = await portal?.getAddresses()
      log('get addresses:', addresses ?? null)
      return addresses
    } catch (error) {
      recordFailure('Get address error', error, 'get address error:')
      return undefined
    }
  }

  async function handleRecoverWallet(backup: Backup) {
    try {
      await restoreShare(backup)
      log('✅ Wallet recovered successfully')
    } catch (error) {
      logError('❌ Wallet recovery error', error)
    }
  }

  async function triggerRecoverWallet() {
    log('⏳ Recovering wallet...')
    try {
      const cipherText = await readBackupShare()
      const password = await askPassword()
      if (password) await handleRecoverWallet({ password, cipherText })
    } catch (error) {
      showError(error)
    }
  }

  async function handleClearKeychain() {
    log('⏳ Clearing Keychain...')
    if (!portal) return recordFailure('Keychain clear error', new Error('The wallet is not ready'))
    try {
      await clearSignerEntries(portal)
      log('✅ Keychain cleared')
      setTimeout(restartApp, RESTART_AFTER)
    } catch (error) {
      recordFailure('Keychain clear error', error)
    }
  }

  function removeBackupPasswordFromStorage() {
    if (!storedBackupPassword.get()) return log('Backup password not found in storage')
    storedBackupPassword.remove()
    log('Removing backup password from storage')
  }

  async function removeLastCodePushUpdate() {
    log('Removing last CodePush update')
    try {
      await otaUpdates.clearUpdates()
      log('Successfully removed last CodePush update')
      restartApp()
    } catch (error) {
      logError('Failed to remove last CodePush update:', error)
    }
  }

  return {
    handleGetWalletAddress,
    handleGetBackupShareMetadata: () => ({
      signingSharesMetadata: logResult('getSigningSharesMetadata', () => portal?.getSigningSharesMetadata()),
      backupSharesMetadata: logResult('getBackupSharesMetadata', () => portal?.getBackupSharesMetadata()),
    }),
    handleGetAllGenericPasswordServices: () =>
      inspect('Get All Generic Password Services', () => keychain.services()),
    handleGetBalance: () => inspect('Balance', () => portal?.getBalances()),
    handleSimulateTransaction: () =>
      inspect('Simulation', async () => {
        const response = await portal?.simulateTransaction(TEST_TRANSACTION)
        return response?.error ?? response?.requestError ?? response
      }),
    handleRecoverWallet,
    triggerRecoverWallet,
    handleClearKeychain,
    removeBackupPasswordFromStorage,
    removeLastCodePushUpdate,
  }
}
