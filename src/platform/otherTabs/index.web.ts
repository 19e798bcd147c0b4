import { openTabChannel } from '@/platform/tabChannel'

interface Change {
  customer?: string
  at: number
}

/** One channel sends and receives, because a channel does not receive its own messages. */
const channel = openTabChannel('zorvi-customer')

/**
 * In milliseconds. After this time a tab stops waiting for the lock, because the browser may have suspended the tab
 * that holds it.
 */
const LOCK_TIMEOUT = 60_000

/**
 * In milliseconds. Other tabs see only after a moment what this one has stored, so this tab keeps the lock for that
 * time.
 */
const STORAGE_DELAY = 100

/** Communicates with the same app in other tabs of this browser. All tabs share the same stores. */
export const otherTabs = {
  /** Tells the other tabs which customer is signed in from now on. Call it without a customer after a logout. */
  broadcastCustomer(customer?: string): void {
    channel?.postMessage({ customer, at: Date.now() } satisfies Change)
  },

  /** A tab that the browser has suspended receives the change late: `secondsAgo` tells how late. */
  onCustomerChange(listener: (customer: string | undefined, secondsAgo: number) => void): void {
    if (!channel) return
    channel.onmessage = ({ data }: MessageEvent<Change>) =>
      listener(data.customer, (Date.now() - data.at) / 1000)
  },

  /**
   * Runs `work` in only one tab at a time. Every browser that can run the app has locks, but not for a page that was
   * loaded without HTTPS: there each tab starts at once, as another device would. So does a tab that has waited too
   * long.
   */
  withLock<Result>(name: string, work: () => Promise<Result>, timeout = LOCK_TIMEOUT): Promise<Result> {
    return new Promise(resolve => {
      const begin = async () => {
        const result = work()
        resolve(result)
        await result.catch(() => undefined)
        await new Promise(end => setTimeout(end, STORAGE_DELAY))
      }
      const requestLock = async () =>
        navigator.locks.request(name, { signal: AbortSignal.timeout(timeout) }, begin)
      requestLock().catch(() => resolve(work()))
    })
  },
}
