import { CommonActions } from '@react-navigation/native'
import { navigationRef } from './navigationRef'
import { uppermostKey } from './pinScreen'
import type { ParamsOf } from './routeParams'
import type { RouteName } from './routes'

/** Tells an open screen something new, whatever lies over it. A screen that was left hears nothing. */
export function updateParams<Name extends RouteName>(name: Name, params: Partial<ParamsOf<Name>>) {
  const source = uppermostKey(name)
  if (source) navigationRef.dispatch({ ...CommonActions.setParams(params), source })
}
