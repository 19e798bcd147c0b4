import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { useEffect, useEffectEvent } from 'react'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { AnimatedButton } from '@/ui/animated/AnimatedButton'
import { Button } from '@/ui/primitives/Button'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cloudName, isICloud } from '../backup/cloudDrive'
import { storedBackupPassword } from '../setup/backupPassword'
import { styles } from './MagicWalletIntro.styles'

interface CreatedSheetProps {
  isCreated: boolean
  isCloudAvailable: boolean
  startBackup: () => unknown
  /** Continues without a backup. */
  leave: () => unknown
}

/** Shows once that the wallet was created, and offers to store its backup password in the cloud drive. */
export function useCreatedSheet({ isCreated, isCloudAvailable, startBackup, leave }: CreatedSheetProps) {
  const { dismissAll } = useSheets()

  const show = useEffectEvent(() => {
    const { showModalWithMessage } = useBottomSheetModal.getState()
    const message = {
      type: 'success',
      message: 'Zorvi Wallet created',
      subMessage: 'Your wallet has been successfully set up',
    }
    // Without a password on this device there is nothing to back up.
    if (!isCloudAvailable || !storedBackupPassword.get()) {
      leave()
      return showModalWithMessage(message)
    }
    const skip = () => {
      leave()
      dismissAll()
    }
    const backupIcon = <Icon name="cloud-upload" size={calcDesignSize(16)} color={colors['primary-white']} />
    return showModalWithMessage({
      ...message,
      onBackdropPress: leave,
      // Runs when the close button or the timer closes the sheet.
      onDismissAction: isICloud ? startBackup : leave,
      confirmationButtons: [
        <Button key="skip" type="secondary" size="x-small" buttonText="Skip" onPress={skip} />,
        <AnimatedButton
          key="backup"
          buttonText={`Backup to ${cloudName}`}
          rightIcon={backupIcon}
          customStyles={styles.backupButton}
          onPress={startBackup}
        />,
      ],
    })
  })

  useEffect(() => {
    if (isCreated) show()
  }, [isCreated])
}
