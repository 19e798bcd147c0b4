import { errorReporter } from '@/platform/errorReporting'
import { supportChat } from '@/platform/supportChat'
import { analytics, identifyToAnalytics, type Identity } from '@/services/analytics/analytics'
import { error, info, logLine, warn } from './logLines'
import { mask, toLogText } from './mask'
import { requestDetails, type FailedRequest } from './requestDetails'
import { runningUpdateLabel } from './runningUpdate'
import { sessionID } from './sessionId'

interface Failure {
  error: unknown
  extras?: Record<string, unknown>
  /** The area in capitals, such as `REQUEST-HANDLER`, or the name of the failed operation. */
  tag?: string
}

const messageOf = (failure: unknown) => (failure as { message?: string } | undefined)?.message ?? ''

function write({ error: failure, extras = {}, tag }: Failure) {
  errorReporter.error(`error: ${logLine(failure, extras)}`)
  errorReporter.report({ error: mask(failure), extras: mask(extras), tag })
}

function writeDetails({ error: failure, extras }: Failure, codePushVersion?: string) {
  const request = failure as FailedRequest | undefined
  const details = {
    ...(request?.response && requestDetails(request)),
    ...extras,
    ...(codePushVersion && { codePushVersion }),
  }
  errorReporter.error(`${messageOf(failure)}-UserSessionId-${sessionID}-DATA:-${toLogText(details)}`)
}

/** Logs and reports an error with the details for tracing it. Never throws, and callers don't need to await it. */
async function recordError(record: Failure): Promise<void> {
  write(record)
  let label: string | undefined
  try {
    label = await runningUpdateLabel()
  } catch (labelFailure) {
    const second = { error: labelFailure, tag: 'getAppCodePushVersion' }
    write(second)
    writeDetails(second)
  }
  writeDetails(record, label)
}

async function identify({ id, email }: Identity): Promise<void> {
  if (!id || !email) return
  identifyToAnalytics({ id, email }).catch(() => {})
  errorReporter.identify({ uid: id, email })
  supportChat.identify({ userId: id, email })
}

async function logScreen(screenName?: string): Promise<void> {
  if (!screenName) return
  try {
    errorReporter.logScreen(screenName)
    await analytics.captureScreen({ screenName })
  } catch (failure) {
    errorReporter.report({ error: mask(failure) })
  }
}

export const logger = { info, warn, error, recordError, identify, logScreen }

export const useLogger = () => ({ logger, ...logger })
