import { links } from '@/platform/links'

type LinkHandler = (url: string | null) => unknown

/** Hands over the address that launched the app, if one did, and every one that reaches it later. */
export async function deeplinksListener(handler: LinkHandler): Promise<void> {
  links.onUrl(handler)
  handler(await links.getInitialURL())
}
