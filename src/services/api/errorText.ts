const FALLBACK = 'Something went wrong'

/** The text that the user sees for an error: the error itself if it is a string, otherwise its `message`. */
export function errorText(error: unknown): string {
  if (typeof error === 'string') return error
  const { message } = (error ?? {}) as { message?: unknown }
  return typeof message === 'string' && message ? message : FALLBACK
}
