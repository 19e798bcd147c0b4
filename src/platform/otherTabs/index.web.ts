import { openTabChannel } from '@/platform/tabChannel'

interface Change {
  customer?: string
  at: number
}

/** One for both ways: a channel does not hear itself. */
const channel = openTabChannel('zorvi-customer')

/** In milliseconds. A tab that was put to sleep in the middle of its turn must not hold up the others for good. */
const LONGEST_TURN = 60_000

/** The same app in other tabs of this browser, with the same stores. */
export const otherTabs = {
  /** Whose app this browser is from now on: nobody's after a logout. */
  tellOfCustomer(customer?: string): void {
    channel?.postMessage({ customer, at: Date.now() } satisfies Change)
  },

  /** A tab that the browser has put to sleep hears of it late. */
  onCustomer(listener: (customer: string | undefined, secondsAgo: number) => void): void {
    if (!channel) return
    channel.onmessage = ({ data }: MessageEvent<Change>) =>
      listener(data.customer, (Date.now() - data.at) / 1000)
  },

  /**
   * Does what only one tab may do at a time. Every browser that can run the app has locks, but none for a page that
   * came without encryption: there each tab begins at once, as another device would.
   */
  async takeTurn<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
    let hasBegun = false
    const begin = () => {
      hasBegun = true
      return work()
    }
    try {
      return await navigator.locks.request(name, { signal: AbortSignal.timeout(LONGEST_TURN) }, begin)
    } catch (error) {
      if (hasBegun) throw error
      return work()
    }
  },
}
