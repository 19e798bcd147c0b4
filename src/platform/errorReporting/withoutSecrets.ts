import type { Breadcrumb, ErrorEvent } from '@sentry/react-native'

const withoutQuery = (value: unknown) => (typeof value === 'string' ? value.split('?')[0] : value)

/** The library collects some things by itself, before the app's own masking sees them. */
export const withoutSecrets = {
  /** Addresses may carry one-time tokens in their query. */
  breadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
    if (breadcrumb.category === 'console') return null
    const data = Object.entries(breadcrumb.data ?? {}).map(([name, value]) => [name, withoutQuery(value)])
    return { ...breadcrumb, data: Object.fromEntries(data) }
  },

  /** A rejected request that nobody caught would be attached with the body it was sent with. */
  event(event: ErrorEvent): ErrorEvent {
    const { __serialized__: _, ...extra } = event.extra ?? {}
    const request = event.request && { ...event.request, url: event.request.url?.split('?')[0] }
    return { ...event, extra, request }
  },
}
