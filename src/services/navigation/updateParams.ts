import { CommonActions } from '@react-navigation/native'
import { navigationRef } from './navigationRef'
import { uppermostKey } from './pinScreen'
import type { ParamsOf } from './routeParams'
import type { RouteName } from './routes'

/** Changes the parameters of an open screen, even if other screens cover it. Does nothing if the screen was closed. */
export function updateParams<Name extends RouteName>(name: Name, params: Partial<ParamsOf<Name>>) {
  const source = uppermostKey(name)
  if (source) navigationRef.dispatch({ ...CommonActions.setParams(params), source })
}
