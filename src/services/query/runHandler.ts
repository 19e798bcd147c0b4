import { logger } from '@/services/log/logger'

/** Runs a handler and logs the error if it throws. Otherwise a successful request would count as failed. */
export function runHandler<Value>(handler: ((value: Value) => unknown) | undefined, value: Value) {
  if (!handler) return
  const record = (error: unknown) => void logger.recordError({ error, tag: 'REQUEST-HANDLER' })
  try {
    Promise.resolve(handler(value)).catch(record)
  } catch (error) {
    record(error)
  }
}
