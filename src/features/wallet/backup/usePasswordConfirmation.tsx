import { logger } from '@/services/log/logger'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { Button } from '@/ui/primitives/Button'
import { calcDesignSize } from '@/ui/tokens'
import { storedBackupPassword } from '../setup/backupPassword'
import { postUpdateUserBackupPasswordInCloud } from '../walletApi'
import { askBackupPassword } from './backupPages'
import { createPasswordComparisonDebugInfo, isSamePassword } from './comparePasswords'

function showWrongPassword(stored: string, entered: string) {
  const debugInfo = createPasswordComparisonDebugInfo(stored, entered)
  const error = new Error('Password confirmation failed')
  logger.error(error.message)
  logger.error('Password comparison debug info:', debugInfo)
  void logger.recordError({ error, extras: { debugInfo }, tag: 'MAGIC-WALLET-PASSWORD-CONFIRMATION' })
  showError('Make sure you enter the correct password')
}

/** Asks for the backup password, to prove that the customer has the e-mail that contains it. */
export function usePasswordConfirmation() {
  const invalidate = useInvalidateQueries()

  async function confirm(entered: string, close: () => void) {
    logger.info('Password confirmation onSuccess called')
    // If no password is stored on this device, for example because its disk is full, the page has already checked the
    // entered one against the backup.
    const stored = storedBackupPassword.get()
    if (stored && !isSamePassword(stored, entered)) return showWrongPassword(stored, entered)
    logger.info('Password confirmation success')
    try {
      await postUpdateUserBackupPasswordInCloud({ passwordInEmailConfirmed: true })
    } catch (error) {
      // The page stays open, so that the customer can try again.
      return logger.warn('The confirmation could not be reported', { error })
    }
    invalidate('walletBackupPasswordStatus')
    useBottomSheetModal.getState().showModalWithMessage({
      type: 'success',
      message: 'Password confirmed',
      subMessage: 'Make sure you keep this password safe and don’t lose it',
      disableTimer: true,
      onDismissAction: close,
      confirmationButtons: [
        <Button
          key="done"
          type="primary"
          buttonText="I’ve removed from spam folder"
          buttonTextSize={17}
          buttonCustomStyle={{ width: calcDesignSize(286) }}
        />,
      ],
    })
  }

  return (presentation?: string) =>
    askBackupPassword({
      presentation,
      flow: 'passwordConfirmation',
      onPasswordSuccess: confirm,
      onPasswordFail: () => showError('Failed to create backup'),
    })
}
