import {
  CommonActions,
  StackActions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import { isCodeScreen } from '@/services/session/lockRules'
import { navigationRef, type RouteParams } from './navigationRef'
import { ROUTES } from './routes'

type State = NavigationState | PartialState<NavigationState>

const flowOf = (params: unknown) => (params as RouteParams | undefined)?.flow

const belongsToLogin = ({ name, params }: { name: string; params?: unknown }) =>
  name === ROUTES.Re_Authenticate || isCodeScreen(name, flowOf(params))

const current = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined)

export const isAtCodeScreen = () => {
  const route = current()
  return route !== undefined && isCodeScreen(route.name, flowOf(route.params))
}

export const isAtLogin = () => {
  const route = current()
  return route !== undefined && belongsToLogin(route)
}

/** Lays the PIN screen over everything, in the outermost stack. */
export function openPinScreen() {
  const target = navigationRef.getRootState()?.key
  navigationRef.dispatch({ ...CommonActions.navigate(ROUTES.Re_Authenticate), target })
}

/** Closes every PIN screen with the code screens above it, in whichever stack it stands. */
export function closePinScreen(state: State | undefined = navigationRef.getRootState()) {
  if (!state) return
  const first = state.routes.findIndex(belongsToLogin)
  const isOpen = first > 0
  if (isOpen) {
    navigationRef.dispatch({ ...StackActions.pop(state.routes.length - first), target: state.key })
  }
  const next = state.routes[isOpen ? first - 1 : (state.index ?? 0)]
  if (next?.state) closePinScreen(next.state)
}
