import { isICloud, NoPlayServices, withCloudDrive } from '@/features/wallet/backup/cloudDrive'
import { findPasswordFile } from '@/features/wallet/backup/passwordFile'
import { storedBackupPassword } from '@/features/wallet/setup/backupPassword'
import type { CloudFiles } from '@/platform/cloudFiles/contract'
import { errorText } from '@/services/api/errorText'
import { logger } from '@/services/log/logger'
import { showError } from '@/services/messageSheet/showError'

/** Developers see that a secret exists, but never the secret itself. */
const lengthOf = (secret?: string) => (secret ? `${secret.length} characters` : 'none')

/** Looks for the wallet's backup password in its storage places. */
export function useMagicWalletDevMenu({ handleAddLogs }: { handleAddLogs: (line: string) => void }) {
  async function readFrom(drive: CloudFiles) {
    if (!isICloud) handleAddLogs('Successfully signed in with Google')
    if (drive.provider === 'googledrive') handleAddLogs('Setting provider options')
    try {
      const password = await findPasswordFile(drive)
      handleAddLogs(`Successfully read directory from cloud: ${lengthOf(password)}`)
    } catch (error) {
      logger.error('Failed to read directory from cloud:', { error })
      handleAddLogs(`Failed to read directory from cloud: ${errorText(error)}`)
    }
  }

  async function handleReadFromCloud() {
    handleAddLogs('Reading password from cloud')
    try {
      await withCloudDrive(readFrom)
    } catch (error) {
      const name = error instanceof NoPlayServices ? 'Play services error' : 'Error signing in with Google'
      logger.warn(`${name}:`, { error })
      handleAddLogs(`${name}: ${errorText(error)}`)
      showError("Couldn't sign in with Google, please try again.")
    }
  }

  function handleReadFromStorage() {
    try {
      const password = storedBackupPassword.get()
      logger.info('Successfully read password from storage')
      handleAddLogs(`Successfully read password from storage: ${lengthOf(password)}`)
    } catch (error) {
      logger.error('Failed to read password from storage:', { error })
      handleAddLogs(`Failed to read password from storage: ${errorText(error)}`)
    }
  }

  return { handleReadFromCloud, handleReadFromStorage }
}
