import {
  CommonActions,
  StackActions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import { isCodeScreen } from '@/services/session/lockRules'
import { navigationRef, type RouteParams } from './navigationRef'
import { ROUTES, type RouteName } from './routes'

type State = NavigationState | PartialState<NavigationState>
type Route = State['routes'][number]

const rootState = (): State | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined

const flowOf = (params: unknown) => (params as RouteParams | undefined)?.flow

const belongsToLogin = ({ name, params }: { name: string; params?: unknown }) =>
  name === ROUTES.Re_Authenticate || isCodeScreen(name, flowOf(params))

/** The screen that the user works on, even if the PIN screen or a code screen of the login covers it. */
export function pageUnderLogin(state: State | undefined = rootState()): Route | undefined {
  const page = state?.routes.slice(0, (state.index ?? 0) + 1).findLast(route => !belongsToLogin(route))
  return (page?.state && pageUnderLogin(page.state)) ?? page
}

function uppermost(name: RouteName, state: State | undefined = rootState()): Route | undefined {
  for (const route of [...(state?.routes ?? [])].reverse()) {
    const found = (route.state && uppermost(name, route.state)) ?? (route.name === name && route)
    if (found) return found
  }
  return undefined
}

/** The key of the uppermost open screen with this name, even if other screens cover it. */
export const uppermostKey = (name: RouteName) => uppermost(name)?.key

const current = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined)

export const isAtCodeScreen = () => {
  const route = current()
  return route !== undefined && isCodeScreen(route.name, flowOf(route.params))
}

export const isAtLogin = () => {
  const route = current()
  return route !== undefined && belongsToLogin(route)
}

/**
 * Opens the PIN screen above everything, in the outermost stack. If the user was already entering the PIN for an action
 * of a screen (`onCodeSuccess`), that action still runs after the right PIN.
 */
export function openPinScreen() {
  const target = navigationRef.getRootState()?.key
  const openPinScreenRoute = isAtLogin() ? uppermost(ROUTES.Re_Authenticate) : undefined
  const { onCodeSuccess } = (openPinScreenRoute?.params ?? {}) as RouteParams
  navigationRef.dispatch({ ...CommonActions.navigate(ROUTES.Re_Authenticate, { onCodeSuccess }), target })
}

/** Closes every PIN screen and the code screens above it, also in nested stacks. */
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
