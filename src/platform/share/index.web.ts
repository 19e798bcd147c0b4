import type { Share, ShareApp } from './contract'

export type { ShareApp }

/** The web pages of these apps that accept a message from a browser. */
const ADDRESSES: Record<ShareApp, string> = {
  whatsapp: 'https://api.whatsapp.com/send?text=',
  telegram: 'https://t.me/share/url?url=&text=',
}

export const share: Share = {
  async toApp(app, message) {
    const opened = window.open(ADDRESSES[app] + encodeURIComponent(message), '_blank')
    if (!opened) throw new Error('The browser did not open the app')
    opened.opener = null
  },
  get hasShareSheet() {
    return 'share' in navigator
  },
  async toAny(title, text) {
    if (!share.hasShareSheet) throw new Error('This browser cannot share')
    await navigator.share({ title, text })
  },
}
