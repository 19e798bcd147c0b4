import { showAlert } from '@/platform/dialogs'
import { errorReporter } from '@/platform/errorReporting'
import { settings } from '@/platform/settings'

/**
 * A browser does not know which mail app the user has. With stand-ins no mail is sent at all, so an alert tells the
 * tester where to read it.
 */
export async function openMailApp(): Promise<void> {
  if (!settings.STAND_INS) return errorReporter.info('Mail app: a browser cannot open an inbox')
  const explanation = 'This build sends no real mail. The terminal that runs it shows the mail and its code.'
  showAlert('Mail app', explanation, [{ text: 'Close' }], { cancelable: true })
}
