import { inAppBrowser, links } from '@/platform/links'

/** Opens an external page, in the in-app browser if there is one. */
export async function openLink(url: string) {
  if (await inAppBrowser.isAvailable()) await inAppBrowser.open(url)
  else await links.open(url)
}

/**
 * Like `openLink`, but without an error if it fails: the user just stays on the page. It doesn't wait until another app
 * has opened the link.
 */
export async function handleOpenLinks(url: string) {
  try {
    if (await inAppBrowser.isAvailable()) await inAppBrowser.open(url)
    else links.open(url).catch(() => {})
  } catch {
    // See above.
  }
}
