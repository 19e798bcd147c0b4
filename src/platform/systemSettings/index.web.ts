import { simulateBackground } from '@/platform/appState/index.web'
import { askForTestContacts } from '@/platform/contacts/testContacts'
import { errorReporter } from '@/platform/errorReporting'
import { settings } from '@/platform/settings'

/** A browser cannot open the settings of the device it runs on. */
export async function openSecuritySettings(): Promise<void> {
  errorReporter.info('System settings: a browser cannot open them')
}

/** Of an app's permissions, a browser only plays the one for the contacts. */
export async function openAppSettings(): Promise<void> {
  if (settings.STAND_INS) await simulateBackground(askForTestContacts)
}
