import { createEmitter } from '@/platform/createEmitter'
import { logger } from '@/services/log/logger'
import { closePinScreen, isAtCodeScreen, isAtLogin, openPinScreen } from '@/services/navigation/pinScreen'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { addWaiting, mayRun, type Request, type Situation, type Waiting } from './lockRules'
import { hasStoredAccount } from './storedAccount'

let isPinDue = false
const listeners = createEmitter<boolean>()
let waiting: Waiting[] = []

function situation(): Situation {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  const routeNames: readonly string[] = state?.routeNames ?? []
  const stack = routeNames.includes(ROUTES.Main)
    ? 'main'
    : routeNames.includes(ROUTES.Stories)
      ? 'auth'
      : undefined
  return {
    isPinDue,
    stack,
    routeNames,
    isAtCodeScreen: isAtCodeScreen(),
    hasStoredAccount: hasStoredAccount(),
  }
}

/** One that fails must not take the others with it. */
function runOne({ run }: Waiting) {
  try {
    run()
  } catch (error) {
    void logger.recordError({ error, tag: 'LOCK' })
  }
}

function runWhatMay() {
  const due = waiting
  waiting = []
  for (const item of due) {
    if (mayRun(item.request, situation())) runOne(item)
    else waiting = addWaiting(waiting, item)
  }
}

/**
 * The lock of the app. While the PIN is due nothing but the login itself can change the screens, whatever
 * asks for it: a button, a request that has ended, a link, a push message, the back button. What asked
 * waits here, and runs whole and in order after the right PIN. A link that comes before the app can show
 * its target waits here too.
 *
 * How a login screen uses it: after a right login call `lock.release()`, and nothing else to leave. It closes
 * the PIN screen with the code screens above it and lets go what waited; what the login was asked for
 * (`onCodeSuccess`) runs after that. A login that needs a code opens `VerifyEmail` or `VerifyPhone` in the flow
 * "2FA" with `navigate`, without closing the PIN screen first.
 */
export const lock = {
  isPinDue: () => isPinDue,

  /** Asks for the PIN now, over everything that is open. */
  require() {
    if (isPinDue) return
    isPinDue = true
    listeners.emit(true)
    if (situation().stack === 'main') openPinScreen()
  },

  /** A login succeeded. */
  release() {
    isPinDue = false
    if (situation().stack === 'main') closePinScreen()
    runWhatMay()
    listeners.emit(false)
  },

  /** Tells whenever the PIN becomes due, and after each right one. */
  onChange: listeners.subscribe,

  run(request: Request, run: () => void) {
    if (mayRun(request, situation())) run()
    else waiting = addWaiting(waiting, { request, run })
  },

  /** Done at once while no PIN is due, else after the right one. */
  pinEntered(): Promise<void> {
    return new Promise(resolve => lock.run({ kind: 'change' }, resolve))
  },
}

/** After every change: no way round leads past the PIN, and what waited for this stack goes on. */
function check() {
  if (isPinDue && situation().stack === 'main' && !isAtLogin()) openPinScreen()
  if (waiting.length > 0) runWhatMay()
}

navigationRef.addListener('ready', check)
navigationRef.addListener('state', check)
