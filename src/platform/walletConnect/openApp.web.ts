import { links } from '@/platform/links'

/**
 * Opens only web pages, because a browser does not report whether an app has opened an address with a scheme of its
 * own.
 */
export async function openApp(address: string): Promise<void> {
  if (!/^https?:/.test(address)) throw new Error('A browser opens no app')
  return links.open(address)
}
