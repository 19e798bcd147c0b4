import { readPasswordFile } from '@/features/wallet/backup/passwordFile'
import { isICloud, withCloudDrive } from '@/features/wallet/backup/cloudDrive'
import { storedBackupPassword } from '@/features/wallet/setup/backupPassword'
import { logger } from '@/services/log/logger'
import { errorText } from '@/services/api/errorText'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'

/** Of a secret a developer learns that it is there, never what it is. */
const lengthOf = (secret?: string) => (secret ? `${secret.length} characters` : 'none')

/** Looks where the wallet's backup password lies. */
export function useMagicWalletDevMenu({ handleAddLogs }: { handleAddLogs: (line: string) => void }) {
  async function handleReadFromCloud() {
    handleAddLogs('Reading password from cloud')
    try {
      const password = await withCloudDrive(drive => {
        if (!isICloud) handleAddLogs('Successfully signed in with Google')
        return readPasswordFile(drive)
      })
      handleAddLogs(
        password
          ? `Successfully read directory from cloud: ${lengthOf(password)}`
          : 'Failed to read directory from cloud: there is no password',
      )
    } catch (error) {
      logger.warn('Error signing in with Google:', { error })
      handleAddLogs(`Error signing in with Google: ${errorText(error)}`)
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'error',
        message: 'Error',
        subMessage: "Couldn't sign in with Google, please try again.",
      })
    }
  }

  function handleReadFromStorage() {
    const password = storedBackupPassword.get()
    logger.info('Successfully read password from storage')
    handleAddLogs(`Successfully read password from storage: ${lengthOf(password)}`)
  }

  return { handleReadFromCloud, handleReadFromStorage }
}
