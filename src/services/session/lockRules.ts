import { ROUTES, type RouteName } from '@/services/navigation/routes'

/** What asks to change the screens. */
export type Request =
  | { kind: 'open'; route: string; flow?: unknown }
  | { kind: 'back' }
  /** The last step of a login that was asked for a code. */
  | { kind: 'login' }
  /** A reset, a pop, or several steps that belong together. */
  | { kind: 'change' }
  /** From outside: an opened address or push message, numbered as it came in. */
  | { kind: 'link'; route: RouteName; order: number }

/** What the answer depends on. */
export interface Situation {
  isPinDue: boolean
  /** The stack on screen; none while the app loads or offers an update. */
  stack?: 'auth' | 'main'
  /** The routes that the stack on screen holds. */
  routeNames: readonly string[]
  /** The screen in front belongs to the login that is due: its PIN screen or a code screen. */
  isAtCodeScreen: boolean
  hasStoredAccount: boolean
}

/** The flow of a login that asks for a code besides the PIN. */
const LOGIN_CODE_FLOW = '2FA'

const codeScreens: string[] = [ROUTES.VerifyEmail, ROUTES.VerifyPhone]
const openToEverybody: string[] = [ROUTES.WhiteList, ROUTES.EEA_WHITE_LIST]

export const isCodeScreen = (route: string, flow: unknown) =>
  codeScreens.includes(route) && flow === LOGIN_CODE_FLOW

function mayLinkOpen(route: RouteName, { isPinDue, stack, routeNames, hasStoredAccount }: Situation) {
  if (isPinDue || !stack) return false
  if (stack === 'main') return true
  // It has nobody to ask for a PIN there, and no way back.
  if (route === ROUTES.Re_Authenticate) return false
  return routeNames.includes(route) && (openToEverybody.includes(route) || !hasStoredAccount)
}

/** Whether the request may run now; otherwise it waits. */
export function mayRun(request: Request, situation: Situation): boolean {
  if (request.kind === 'link') return mayLinkOpen(request.route, situation)
  if (!situation.isPinDue) return true
  if (request.kind === 'back' || request.kind === 'login') return situation.isAtCodeScreen
  return (
    request.kind === 'open' &&
    (request.route === ROUTES.Re_Authenticate || isCodeScreen(request.route, request.flow))
  )
}

export interface Waiting {
  request: Request
  run: () => void
}

/**
 * Everything waits in its turn, except that of several links only the newest counts. A step back that waits is
 * meant for the page under the login, so no code screen lets it go.
 */
export function addWaiting(waiting: readonly Waiting[], { request, run }: Waiting): Waiting[] {
  if (request.kind === 'back') return [...waiting, { request: { kind: 'change' }, run }]
  if (request.kind !== 'link') return [...waiting, { request, run }]
  const isOutrun = waiting.some(({ request: other }) => other.kind === 'link' && other.order > request.order)
  return isOutrun ? [...waiting] : [...waiting.filter(item => item.request.kind !== 'link'), { request, run }]
}
