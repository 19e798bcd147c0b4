import { ROUTES, type RouteName } from '@/services/navigation/routes'

/** A request to open or close screens. */
export type NavigationRequest =
  | { kind: 'open'; route: string; flow?: unknown }
  | { kind: 'back' }
  /** The last step of a login that needed a one-time code. */
  | { kind: 'login' }
  /** A reset, a pop, or several steps that belong together. */
  | { kind: 'change' }
  /** A link or push message that the user opened. `order` numbers them as they arrive. */
  | { kind: 'link'; route: RouteName; order: number }

/** The state on which the rules depend. */
export interface LockState {
  isPinDue: boolean
  /** The stack on screen. Undefined while the app loads or offers an update. */
  stack?: 'auth' | 'main'
  /** The routes that this stack can open. */
  routeNames: readonly string[]
  /** The screen in front asks for the one-time code of a login. */
  isAtCodeScreen: boolean
  hasStoredAccount: boolean
}

/** The route parameter `flow` of a code screen that belongs to a login. */
const LOGIN_CODE_FLOW = '2FA'

const codeScreens: string[] = [ROUTES.VerifyEmail, ROUTES.VerifyPhone]
const publicRoutes: string[] = [ROUTES.WhiteList, ROUTES.EEA_WHITE_LIST]

export const isCodeScreen = (route: string, flow: unknown) =>
  codeScreens.includes(route) && flow === LOGIN_CODE_FLOW

function mayLinkOpen(route: RouteName, { isPinDue, stack, routeNames, hasStoredAccount }: LockState) {
  if (isPinDue || !stack) return false
  if (stack === 'main') return true
  // Before the sign-in there is no user whose PIN this screen could check, and no way back from it.
  if (route === ROUTES.Re_Authenticate) return false
  return routeNames.includes(route) && (publicRoutes.includes(route) || !hasStoredAccount)
}

/** Whether the request may run now. Otherwise it waits. */
export function mayRun(request: NavigationRequest, state: LockState): boolean {
  if (request.kind === 'link') return mayLinkOpen(request.route, state)
  if (!state.isPinDue) return true
  if (request.kind === 'back' || request.kind === 'login') return state.isAtCodeScreen
  return (
    request.kind === 'open' &&
    (request.route === ROUTES.Re_Authenticate || isCodeScreen(request.route, request.flow))
  )
}

export interface Waiting {
  request: NavigationRequest
  run: () => void
}

/**
 * Adds a request to the end of the queue. Of several links only the newest stays in it.
 *
 * A step back becomes a "change", because it is meant for the page under the PIN screen. As a step back it would run
 * when a code screen opens, and close that one.
 */
export function addWaiting(waiting: readonly Waiting[], { request, run }: Waiting): Waiting[] {
  if (request.kind === 'back') return [...waiting, { request: { kind: 'change' }, run }]
  if (request.kind !== 'link') return [...waiting, { request, run }]
  const hasNewerLink = waiting.some(
    ({ request: other }) => other.kind === 'link' && other.order > request.order,
  )
  return hasNewerLink
    ? [...waiting]
    : [...waiting.filter(item => item.request.kind !== 'link'), { request, run }]
}
