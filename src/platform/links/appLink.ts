const ASSET = /\.[a-z0-9]+$/i

/** The page's own address when it is a link into the app: on the app-link host, with a path that is no file. */
export function appLinkOf(address: string, appLinkHost: string): string | null {
  const { host, pathname } = new URL(address)
  const isLink = host === appLinkHost && pathname !== '/' && !ASSET.test(pathname)
  return isLink ? address : null
}
