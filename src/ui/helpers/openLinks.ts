import { inAppBrowser, links } from '@/platform/links'

/** Opens an outside page. Nothing is said when that fails: the user stays where they are. */
export async function handleOpenLinks(url: string) {
  try {
    if (await inAppBrowser.isAvailable()) await inAppBrowser.open(url)
    else links.open(url).catch(() => {})
  } catch {
    // Nothing is said, as promised above.
  }
}
