import { createNavigationContainerRef } from '@react-navigation/native'

export type RouteParams = Record<string, unknown>

/** For the navigators: any route can have any parameters. For the parameters of each screen see `AppParamList`. */
export type ParamList = Record<string, RouteParams | undefined>

/** The reference to the app's navigation container. */
export const navigationRef = createNavigationContainerRef<ParamList>()
