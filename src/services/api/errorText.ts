const FALLBACK = 'Something went wrong'

/** What a customer reads of a failure: a text as it is, else the message of the record. */
export function errorText(error: unknown): string {
  if (typeof error === 'string') return error
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' && message ? message : FALLBACK
}
