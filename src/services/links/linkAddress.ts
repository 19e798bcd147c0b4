import { settings } from '@/platform/settings'

export interface AppLink {
  /** The name of the action. Missing if the address is not on the app-link host. */
  path?: string
  /** As written in the address, not URL-decoded. */
  params?: Record<string, string | undefined>
}

/** The actions that an app link can start. */
const LINK_ACTIONS = ['goToRoute', 'kyc', 'transferList'] as const

export type LinkAction = (typeof LINK_ACTIONS)[number]

/** The action and the parameters of an app link. Both are missing for an address without a query. */
export function getQueryParams(url: string): AppLink {
  const [address = '', query] = url.split('?')
  if (!query) return {}
  const path = address.split(`://${settings.APP_LINK_HOST}/`)[1]
  const pairs = query.split('&').map(pair => {
    const [key = '', value] = pair.split('=')
    return [key, value] as const
  })
  return { path, params: Object.fromEntries(pairs) }
}

export const actionOf = ({ path }: AppLink): LinkAction | undefined =>
  LINK_ACTIONS.find(action => action === path)

/** The one-time token of a link in an email. */
export const getPinQueryParams = (url: string): string | null => url.split('?')[1] || null
