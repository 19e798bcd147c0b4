import { CommonActions, StackActions } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import type { Request } from '@/services/session/lockRules'
import { navigationRef, type RouteParams } from './navigationRef'
import type { RouteName } from './routes'

type Action = Parameters<typeof navigationRef.dispatch>[0]

const dispatch = (request: Request, action: Action) =>
  lock.run(request, () => {
    if (navigationRef.isReady()) navigationRef.dispatch(action)
  })

const opening = (route: RouteName, params?: RouteParams): Request => ({
  kind: 'open',
  route,
  flow: params?.flow,
})

/**
 * Opens a route from anywhere. It returns to the route when it is already open, and the innermost navigator
 * that registers it answers.
 */
export const navigate = (name: RouteName, params?: RouteParams) =>
  dispatch(opening(name, params), CommonActions.navigate(name, params, { pop: true }))

/** Puts a route in the place of the screen in front. */
export const replace = (name: RouteName, params?: RouteParams) =>
  dispatch(opening(name, params), StackActions.replace(name, params))

export const goBack = () =>
  lock.run({ kind: 'back' }, () => {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
  })

/** Leaves only these routes, the last one in front. */
export const reset = (...routes: { name: RouteName; params?: RouteParams }[]) =>
  dispatch({ kind: 'change' }, CommonActions.reset({ index: routes.length - 1, routes }))
