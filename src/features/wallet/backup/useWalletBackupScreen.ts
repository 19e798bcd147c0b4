import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { postUpdateUserBackupPasswordInCloud } from '../walletApi'
import { cloudName, storedInCloud } from './cloudDrive'
import { useMagicWalletCloudBackupAndRecovery } from './useMagicWalletCloudBackupAndRecovery'

export function useWalletBackupScreen() {
  const invalidate = useInvalidateQueries()

  return useMagicWalletCloudBackupAndRecovery({
    // If this request fails, the screen goes on offering the backup, and the customer can repeat it.
    onSuccessfulBackup: async () => {
      await postUpdateUserBackupPasswordInCloud(storedInCloud)
      invalidate('walletBackupPasswordStatus')
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'Backed up to cloud',
        subMessage: `Your recovery password is now backed up to ${cloudName}`,
      })
    },
    onFailedBackup: () => showError('Failed to create backup'),
  })
}
