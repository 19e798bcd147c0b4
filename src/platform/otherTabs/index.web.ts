import { openTabChannel } from '@/platform/tabChannel'

interface Change {
  customer?: string
  at: number
}

/** One for both ways: a channel does not hear itself. */
const channel = openTabChannel('zorvi-customer')

/** In milliseconds. A tab that was put to sleep in the middle of its turn must not hold up the others for good. */
const PATIENCE = 60_000

/** In milliseconds. Other tabs find what this one has stored a moment later, and must not begin before. */
const STORES_FOLLOW = 100

/** The same app in other tabs of this browser, with the same stores. */
export const otherTabs = {
  /** Whose app this browser is from now on: nobody's after a logout. */
  broadcastCustomer(customer?: string): void {
    channel?.postMessage({ customer, at: Date.now() } satisfies Change)
  },

  /** A tab that the browser has put to sleep hears of it late. */
  onCustomerChange(listener: (customer: string | undefined, secondsAgo: number) => void): void {
    if (!channel) return
    channel.onmessage = ({ data }: MessageEvent<Change>) =>
      listener(data.customer, (Date.now() - data.at) / 1000)
  },

  /**
   * Does what only one tab may do at a time. Every browser that can run the app has locks, but none for a page that
   * came without encryption: there each tab begins at once, as another device would. So does one whose patience ends.
   */
  withLock<Result>(name: string, work: () => Promise<Result>, patience = PATIENCE): Promise<Result> {
    return new Promise(resolve => {
      const begin = async () => {
        const result = work()
        resolve(result)
        await result.catch(() => undefined)
        await new Promise(end => setTimeout(end, STORES_FOLLOW))
      }
      const ask = async () => navigator.locks.request(name, { signal: AbortSignal.timeout(patience) }, begin)
      ask().catch(() => resolve(work()))
    })
  },
}
