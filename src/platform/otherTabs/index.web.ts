import { openTabChannel } from '@/platform/tabChannel'

const CHANNEL = 'zorvi-log-out'

/** The same app in other tabs of this browser, with the same stores. */
export const otherTabs = {
  tellOfLogOut(): void {
    const channel = openTabChannel(CHANNEL)
    channel?.postMessage({ at: Date.now() })
    channel?.close()
  },
  /** A tab that the browser has put to sleep hears of it late. */
  onLogOut(listener: (secondsAgo: number) => void): void {
    const channel = openTabChannel(CHANNEL)
    if (!channel) return
    channel.onmessage = ({ data }: MessageEvent<{ at: number }>) => listener((Date.now() - data.at) / 1000)
  },
}
