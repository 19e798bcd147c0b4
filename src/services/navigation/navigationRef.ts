import { createNavigationContainerRef } from '@react-navigation/native'

export type RouteParams = Record<string, unknown>

/** What a navigator knows of its routes: any of them may get parameters, which the screen itself describes. */
export type ParamList = Record<string, RouteParams | undefined>

/** The one handle on the navigation container. */
export const navigationRef = createNavigationContainerRef<ParamList>()
