/** How one repetition ended; `ignored` when another one runs or has succeeded. */
type RepeatResult<Data> =
  { outcome: 'succeeded'; data: Data } | { outcome: 'failed'; error: unknown } | { outcome: 'ignored' }

/**
 * The repetitions of one refused request. They have at most one success, however many codes, links and
 * resends arrive: a second one would build, sign and pay once more.
 */
export function createRetryGuard<Data, Factor>(send: (factor: Factor) => Promise<Data>) {
  let state: 'open' | 'running' | 'succeeded' = 'open'

  return async function repeat(factor: Factor): Promise<RepeatResult<Data>> {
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
