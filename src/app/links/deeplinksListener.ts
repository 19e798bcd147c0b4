import { links } from '@/platform/links'

type LinkHandler = (url: string | null) => unknown

/** Calls the handler with the link that launched the app, or with null, and then with every link that arrives later. */
export async function deeplinksListener(handler: LinkHandler): Promise<void> {
  links.onUrl(handler)
  handler(await links.getInitialURL())
}
