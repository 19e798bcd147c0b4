import type { Breadcrumb, ErrorEvent } from '@sentry/react-native'
import { stripQueryString } from '@/platform/stripQueryString'

/** The library collects some things by itself, before the app's own masking sees them. */
export const withoutSecrets = {
  /** On phones one of them would send on whatever any library writes to the console. */
  integrations: <Integration extends { name: string }>(usual: Integration[]) =>
    usual.filter(({ name }) => name !== 'ConsoleLogs'),

  breadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
    if (breadcrumb.category === 'console') return null
    const data = Object.entries(breadcrumb.data ?? {}).map(([name, value]) => [name, stripQueryString(value)])
    return { ...breadcrumb, data: Object.fromEntries(data) }
  },

  /** A rejected request that nobody caught would be attached with the body it was sent with. */
  event(event: ErrorEvent): ErrorEvent {
    const { __serialized__: _, ...extra } = event.extra ?? {}
    return { ...event, extra, request: event.request && { url: stripQueryString(event.request.url) } }
  },
}
