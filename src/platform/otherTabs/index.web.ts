const CHANNEL = 'zorvi-log-out'

/** The same app in other tabs of this browser, with the same stores. */
export const otherTabs = {
  tellOfLogOut(): void {
    if (typeof BroadcastChannel === 'undefined') return
    const channel = new BroadcastChannel(CHANNEL)
    channel.postMessage({ at: Date.now() })
    channel.close()
  },
  /** A tab that the browser has put to sleep hears of it late. */
  onLogOut(listener: (secondsAgo: number) => void): void {
    if (typeof BroadcastChannel === 'undefined') return
    new BroadcastChannel(CHANNEL).onmessage = ({ data }: MessageEvent<{ at: number }>) =>
      listener((Date.now() - data.at) / 1000)
  },
}
