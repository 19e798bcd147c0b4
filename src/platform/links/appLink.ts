const ASSET = /\.[a-z0-9]+$/i

/**
 * Returns the page's address if it is a link into the app: on the app-link host, and with a path that is not a file.
 */
export function appLinkOf(address: string, appLinkHost: string): string | null {
  const { host, pathname } = new URL(address)
  const isLink = host === appLinkHost && pathname !== '/' && !ASSET.test(pathname)
  return isLink ? address : null
}
