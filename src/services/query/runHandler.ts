import { logger } from '@/services/log/logger'

/** A handler that throws must not turn the answer it was given into a failed request. */
export function runHandler<Value>(handler: ((value: Value) => unknown) | undefined, value: Value) {
  if (!handler) return
  const record = (error: unknown) => void logger.recordError({ error, tag: 'REQUEST-HANDLER' })
  try {
    Promise.resolve(handler(value)).catch(record)
  } catch (error) {
    record(error)
  }
}
