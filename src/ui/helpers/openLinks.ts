import { inAppBrowser, links } from '@/platform/links'

/** Opens an external page, in the in-app browser if there is one. */
export async function openLink(url: string) {
  if (await inAppBrowser.isAvailable()) await inAppBrowser.open(url)
  else await links.open(url)
}

/** Like `openLink`, but without an error if it fails: the user just stays on the page. */
export const handleOpenLinks = (url: string): Promise<void> => openLink(url).catch(() => {})
