import { inAppBrowser, links } from '@/platform/links'

/** Opens an outside page, in the app where that is possible. */
export async function openLink(url: string) {
  if (await inAppBrowser.isAvailable()) await inAppBrowser.open(url)
  else await links.open(url)
}

/** The same where nothing is said when it fails: the user stays where they are. */
export const handleOpenLinks = (url: string): Promise<void> => openLink(url).catch(() => {})
