import { CommonActions, StackActions } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import type { Request } from '@/services/session/lockRules'
import { navigationRef, type RouteParams } from './navigationRef'
import type { ParamsArgument, RouteStep } from './routeParams'
import type { RouteName } from './routes'

type Action = Parameters<typeof navigationRef.dispatch>[0]

const dispatch = (request: Request, action: Action) =>
  lock.run(request, () => {
    if (navigationRef.isReady()) navigationRef.dispatch(action)
  })

const opening = (route: RouteName, params?: object): Request => ({
  kind: 'open',
  route,
  flow: (params as RouteParams | undefined)?.flow,
})

const open = (name: RouteName, params?: object) =>
  dispatch(opening(name, params), CommonActions.navigate(name, params, { pop: true }))

/**
 * Opens a route from anywhere. It returns to the route when it is already open, and the innermost navigator
 * that registers it answers.
 */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  open(name, params)

/** Opens the route of a link with what the link brings: texts from outside, whatever the screen asks for. */
export const navigateByLink = (name: RouteName, texts: Record<string, string | undefined>) =>
  open(name, texts)

/** Puts a route in the place of the screen in front. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  dispatch(opening(name, params), StackActions.replace(name, params))

export const goBack = () =>
  lock.run({ kind: 'back' }, () => {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
  })

/** Leaves only these routes, the last one in front. */
export const reset = (...routes: RouteStep[]) =>
  dispatch({ kind: 'change' }, CommonActions.reset({ index: routes.length - 1, routes }))
