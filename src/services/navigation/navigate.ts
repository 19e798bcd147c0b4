import { CommonActions, StackActions } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import { navigationRef, type RouteParams } from './navigationRef'
import type { RouteName } from './routes'

type Action = Parameters<typeof navigationRef.dispatch>[0]

function dispatch(action: Action) {
  lock.run(() => {
    if (navigationRef.isReady()) navigationRef.dispatch(action)
  })
}

/**
 * Opens a route from anywhere. It returns to the route when it is already open, and the innermost navigator
 * that registers it answers.
 */
export const navigate = (name: RouteName, params?: RouteParams) =>
  dispatch(CommonActions.navigate({ name, params, pop: true }))

export const replace = (name: RouteName, params?: RouteParams) => dispatch(StackActions.replace(name, params))

export function goBack() {
  lock.run(() => {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
  })
}
