import { errorReporter } from '@/platform/errorReporting'

/** A browser does not know which mail app somebody uses. */
export async function openMailApp(): Promise<void> {
  errorReporter.info('Mail app: a browser cannot open an inbox')
}
