import { createEmitter } from '@/platform/createEmitter'
import { settings } from '@/platform/settings'
import { openTabChannel } from '@/platform/tabChannel'
import { appLinkOf } from './appLink'
import type { InAppBrowser, Links } from './contract'

/** Read at the start, before the navigation changes the address. */
const launchAddress = globalThis.location?.href

/** A page of this product in another tab sends links through this channel, instead of opening the app a second time. */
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

/** The app already runs in a browser, so pages open in a new tab. */
export const inAppBrowser: InAppBrowser = { isAvailable: async () => false, open: links.open }
