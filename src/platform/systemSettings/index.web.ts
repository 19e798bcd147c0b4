import { errorReporter } from '@/platform/errorReporting'

/** A browser cannot open the settings of the device it runs on. */
export async function openSecuritySettings(): Promise<void> {
  errorReporter.info('System settings: a browser cannot open them')
}
