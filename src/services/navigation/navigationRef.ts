import { createNavigationContainerRef } from '@react-navigation/native'

export type RouteParams = Record<string, unknown>

/** The one handle on the navigation container. */
export const navigationRef = createNavigationContainerRef<Record<string, RouteParams | undefined>>()
