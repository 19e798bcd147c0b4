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

/** The page that the customer works on, whether or not a login lies over it. */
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

/** The uppermost open screen of this name, whatever lies over it. */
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
 * Lays the PIN screen over everything, in the outermost stack. What a screen was just asking the PIN for still follows,
 * unless the customer has gone on to another page.
 */
export function openPinScreen() {
  const target = navigationRef.getRootState()?.key
  const asked = isAtLogin() ? uppermost(ROUTES.Re_Authenticate) : undefined
  const { onCodeSuccess } = (asked?.params ?? {}) as RouteParams
  navigationRef.dispatch({ ...CommonActions.navigate(ROUTES.Re_Authenticate, { onCodeSuccess }), target })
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
