import { createEmitter } from '@/platform/createEmitter'
import { settings } from '@/platform/settings'
import { openTabChannel } from '@/platform/tabChannel'
import { appLinkOf } from './appLink'
import type { InAppBrowser, Links } from './contract'

/** Read before navigation changes the address bar. */
const launchAddress = globalThis.location?.href

/** A page of ours in another tab hands a link over instead of opening the app a second time. */
const CHANNEL = 'zorvi-links'

const arrivals = createEmitter<string>()

function listenToOtherTabs() {
  const channel = openTabChannel(CHANNEL)
  if (!channel) return
  channel.onmessage = ({ data }: MessageEvent<{ url?: unknown } | null>) => {
    const url = data?.url
    if (typeof url === 'string') arrivals.emit(url)
  }
}

let isListening = false

export const links: Links = {
  getInitialURL: async () => (launchAddress ? appLinkOf(launchAddress, settings.APP_LINK_HOST) : null),
  onUrl(listener) {
    if (!isListening) listenToOtherTabs()
    isListening = true
    return arrivals.subscribe(listener)
  },
  async open(url) {
    window.open(url, '_blank', 'noopener')
  },
}

/** The app runs in a browser already: pages open in a tab of their own. */
export const inAppBrowser: InAppBrowser = { isAvailable: async () => false, open: links.open }
