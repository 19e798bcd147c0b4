import { errorReporter } from '@/platform/errorReporting'
import { toLogText } from './mask'

/** The message and the extras as JSON text, with secrets masked. */
export const logLine = (message: unknown, extras?: unknown) =>
  `${toLogText(message)} - extras: ${extras === undefined ? '' : toLogText(extras)}`

const writer = (write: (line: string) => void) => (message?: unknown, extras?: unknown) => {
  if (message) write(logLine(message, extras))
}

export const info = writer(line => errorReporter.info(line))
export const warn = writer(line => errorReporter.warn(line))
export const error = writer(line => errorReporter.error(line))
