/** The result of one retry; `ignored` if another one is in flight or has succeeded. */
type RetryResult<Data> =
  { outcome: 'succeeded'; data: Data } | { outcome: 'failed'; error: unknown } | { outcome: 'ignored' }

/**
 * Guards the retries of one refused request. At most one of them succeeds, however many codes, links and resends
 * arrive: a second success would build, sign and pay once more.
 */
export function createRetryGuard<Data, Factor>(send: (factor: Factor) => Promise<Data>) {
  let state: 'open' | 'running' | 'succeeded' = 'open'

  return async function retry(factor: Factor): Promise<RetryResult<Data>> {
    if (state !== 'open') return { outcome: 'ignored' }
    state = 'running'
    try {
      const data = await send(factor)
      state = 'succeeded'
      return { outcome: 'succeeded', data }
    } catch (error) {
      state = 'open'
      return { outcome: 'failed', error }
    }
  }
}
