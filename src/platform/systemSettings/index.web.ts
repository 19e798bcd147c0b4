import { simulateBackground } from '@/platform/appState/index.web'
import { askForTestContacts } from '@/platform/contacts/testContacts'
import { errorReporter } from '@/platform/errorReporting'
import { settings } from '@/platform/settings'

/** A browser cannot open the settings of its device. */
export async function openSecuritySettings(): Promise<void> {
  errorReporter.info('System settings: a browser cannot open them')
}

/** Only the permission for the contacts is simulated in a browser. */
export async function openAppSettings(): Promise<void> {
  if (settings.STAND_INS) await simulateBackground(askForTestContacts)
}
