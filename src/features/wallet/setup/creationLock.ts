import { otherTabs } from '@/platform/otherTabs'

let last: Promise<unknown> = Promise.resolve()

/**
 * One process at a time creates, backs up and builds the wallet, in all tabs of a browser: two at once would leave
 * two backup passwords. Whoever comes second waits, and then finds out what is still missing.
 */
export function withCreationLock<Result>(create: () => Promise<Result>): Promise<Result> {
  const run = last.then(() => otherTabs.withLock('wallet-creation', create))
  last = run.catch(() => {})
  return run
}
