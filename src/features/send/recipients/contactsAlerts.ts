import { ContactsFailure } from '@/platform/contacts/contract'
import { showAlert } from '@/platform/dialogs'
import { openAppSettings } from '@/platform/systemSettings'

const alertWithSettings = (title: string, message: string) =>
  showAlert(title, message, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Open Settings', onPress: () => void openAppSettings().catch(() => {}) },
  ])

export const alertLimited = () =>
  alertWithSettings(
    'Permission Limited',
    'You have limited access to contacts. Please enable it in your device settings to proceed.',
  )

export const alertDenied = () =>
  alertWithSettings(
    'Permission Denied',
    'You have denied contacts permission. Please enable it in your device settings to proceed.',
  )

/** Shows why the contacts could not be read. Returns whether access to them is denied. */
export function alertAfterFailedRead(error: unknown): boolean {
  const reason = error instanceof ContactsFailure ? error.reason : 'unreadable'
  if (reason === 'permissionLost') {
    alertWithSettings(
      'Permission Required',
      'This app needs access to your contacts. Please enable it in your device settings.',
    )
  } else if (reason === 'unknown') {
    showAlert('Error', 'Failed to load contacts. Please ensure permission is granted.')
  } else {
    showAlert('Error', 'Failed to load contacts. Please try again.')
  }
  return reason !== 'unreadable'
}
