import { links } from '@/platform/links'

/** A browser does not tell whether an app took an address of its own, so it opens only pages. */
export async function openApp(address: string): Promise<void> {
  if (!/^https?:/.test(address)) throw new Error('A browser opens no app')
  return links.open(address)
}
