import type { ReactElement } from 'react'
import type { BottomSheetMessage } from './messageSheetStore'

/** A message closes by itself after this time unless it says otherwise. */
export const MESSAGE_TIME = 3000

export interface SheetContent {
  message: BottomSheetMessage | null
  /** Drawn in place of the message when both are there. */
  component: ReactElement | null
}

interface SheetState {
  /**
   * - `opening`: asked to open, but not laid out yet and therefore not able to close
   * - `closing`: on its way out; nothing in it counts any more, and what is asked for now waits for the next opening
   */
  phase: 'closed' | 'opening' | 'open' | 'closing'
  /** Counts the openings: each draws a sheet of its own. */
  opening: number
  /** Counts how often the time of what is shown has begun: its countdown and its buttons begin with it. */
  round: number
  /** What the sheet draws. It stays as it is while the sheet closes. */
  shown: SheetContent
  /** Closed by the backdrop or by a confirmation button. */
  closedByAction: boolean
  /** On its way out because somebody drags it: until it is down, it can be caught and pulled up again. */
  isDragged: boolean
  /** Nobody sees the sheet: its time stands still, and begins anew on the return. */
  isAway: boolean
  /**
   * While the PIN is due, what the flows have asked for, the message that the PIN has found open included. Nobody
   * has decided it. Empty slots when there is nothing; null when no PIN is due.
   */
  waiting: SheetContent | null
}

export type SheetEvent =
  /** The slots of the store hold this now. The login's own message is the only one that shows while its PIN is due. */
  | { type: 'asked'; content: SheetContent; login?: BottomSheetMessage | null }
  /** The sheet starts to move in. */
  | { type: 'entering' }
  /** The sheet starts to move out: somebody dragged it down, or the machine itself dismissed it. */
  | { type: 'leaving' }
  /** The closing animation has ended. */
  | { type: 'closed' }
  | { type: 'backdropPressed' }
  | { type: 'confirmationPressed'; action?: () => unknown }
  /** A button that fills up while it waits is full. */
  | { type: 'buttonFilled'; action?: () => unknown }
  /** By the close button, the `ctaButton` or the timer. */
  | { type: 'closeAsked' }
  /** By the flow that has shown it. */
  | { type: 'closedByCaller' }
  | { type: 'pinDue' }
  | { type: 'pinEntered' }
  /** The app has left the foreground. */
  | { type: 'appLeft' }
  | { type: 'appReturned' }

export type SheetEffect =
  | { type: 'dismiss' | 'hideKeyboard' | 'startTimer' | 'cancelTimer' }
  | { type: 'run'; action: () => unknown }
  /** Empties the slots that still hold what was shown. */
  | { type: 'clearSlots'; shown: SheetContent }

type Step = [SheetState, SheetEffect[]]

const nothing: SheetContent = { message: null, component: null }

export const closedSheet: SheetState = {
  phase: 'closed',
  opening: 0,
  round: 0,
  shown: nothing,
  closedByAction: false,
  isDragged: false,
  isAway: false,
  waiting: null,
}

const closed = ({ opening, round, isAway, waiting }: SheetState): SheetState => ({
  ...closedSheet,
  opening,
  round,
  isAway,
  waiting,
})

const run = (action?: () => unknown): SheetEffect[] => (action ? [{ type: 'run', action }] : [])

/** The time of what is shown begins. A component has none, also over a message. */
function begin(state: SheetState): Step {
  const { message, component } = state.shown
  const hasTimer = message && !message.disableTimer && !component && !state.isAway
  return [{ ...state, round: state.round + 1 }, hasTimer ? [{ type: 'startTimer' }] : []]
}

/** A new message restarts the timer; a component arriving over a message stops it. */
function show(state: SheetState, content: SheetContent): Step {
  const { shown, phase } = state
  const messageIsNew = content.message !== shown.message
  if (!messageIsNew && content.component === shown.component) return [state, []]

  if (!content.message && !content.component) return empty(state)

  const next: SheetState = { ...state, shown: content, closedByAction: false }
  const [begun, timer] = begin(next)
  const effects: SheetEffect[] = [{ type: 'cancelTimer' }]
  if (messageIsNew && content.message) effects.push({ type: 'hideKeyboard' })
  effects.push(...timer)
  if (phase !== 'closed') return [begun, effects]
  return [{ ...begun, phase: 'opening', opening: state.opening + 1 }, effects]
}

function ask(state: SheetState, content: SheetContent, login: BottomSheetMessage | null = null): Step {
  const next = state.waiting ? { ...state, waiting: content } : state
  if (state.phase === 'closing') return [next, []]
  return show(next, state.waiting ? { message: login, component: null } : content)
}

function close(state: SheetState, closedByAction = false, action?: () => unknown): Step {
  return [
    { ...state, phase: 'closing', closedByAction },
    [
      { type: 'cancelTimer' },
      // Before it is laid out it cannot move: it ends when it would enter.
      ...(state.phase === 'open' ? [{ type: 'dismiss' } as const] : []),
      ...run(action),
    ],
  ]
}

/**
 * Its flow has taken the content back, and with it the action. It is drawn until the sheet is gone: one without any
 * height never moves in on iPhones, and would wait for that for good.
 */
function empty(state: SheetState): Step {
  const { message, component } = state.shown
  return close({
    ...state,
    shown: { message: message && { ...message, onDismissAction: undefined }, component },
  })
}

function enter(state: SheetState): Step {
  if (state.phase === 'opening') return [{ ...state, phase: 'open' }, []]
  if (state.phase !== 'closing') return [state, []]
  if (state.isDragged) return begin({ ...state, phase: 'open', isDragged: false })
  // Closed before it was laid out, or caught on its way out: what was decided stays decided.
  return finish(state)
}

function finish(state: SheetState): Step {
  const { shown, closedByAction } = state
  const alreadyDecided = closedByAction && shown.message?.onBackdropPress
  return [
    closed(state),
    [{ type: 'clearSlots', shown }, ...run(alreadyDecided ? undefined : shown.message?.onDismissAction)],
  ]
}

/** Puts away what is open, at once and undecided. What is on its way out has been decided before. */
function lock(state: SheetState): Step {
  if (state.waiting) return [state, []]
  if (state.phase === 'closing') return finish({ ...state, waiting: nothing })
  return [closed({ ...state, waiting: state.shown }), [{ type: 'cancelTimer' }]]
}

/** What has waited takes the place of the login's message. */
function unlock(state: SheetState): Step {
  const next = { ...state, waiting: null }
  return state.waiting && state.phase !== 'closing' ? show(next, state.waiting) : [next, []]
}

/** Nobody sees what waits for the PIN: it is gone at once, but a question stays, and stays open. */
function closeWaiting(state: SheetState, waiting: SheetContent): Step {
  if (waiting.message?.confirmationButtons) return [state, []]
  return [
    { ...state, waiting: nothing },
    [{ type: 'clearSlots', shown: waiting }, ...run(waiting.message?.onDismissAction)],
  ]
}

/** What somebody does with an open sheet. */
function handle(state: SheetState, event: SheetEvent): Step {
  const { message } = state.shown
  switch (event.type) {
    case 'backdropPressed':
      // Before the sheet is seen, the press was meant for the page: the second one of a double press.
      if (state.phase === 'opening' || message?.disableDismiss) return [state, []]
      return close(state, true, message?.onBackdropPress)
    case 'confirmationPressed':
      return close(state, true, event.action)
    case 'buttonFilled':
      return [state, state.isAway ? [] : run(event.action)]
    case 'closeAsked':
    case 'closedByCaller':
      return close(state)
    case 'leaving':
      return [{ ...state, phase: 'closing', isDragged: true }, [{ type: 'cancelTimer' }]]
    default:
      return [state, []]
  }
}

/**
 * The rules of the message sheet, on which every flow that moves money relies. The host tells what happened
 * and carries out the effects in their order.
 *
 * Whatever closed the sheet, `onDismissAction` of the message shown runs once it has closed. The one
 * exception: with an `onBackdropPress`, a press on the backdrop or on a confirmation button decides alone.
 *
 * The PIN decides nothing: what it finds open, and what flows ask for while it is due, waits for the right one.
 */
export function sheetReducer(state: SheetState, event: SheetEvent): Step {
  const isShown = state.phase === 'opening' || state.phase === 'open'
  switch (event.type) {
    case 'asked':
      return ask(state, event.content, event.login)
    case 'entering':
      return enter(state)
    case 'closed':
      return state.phase === 'closed' ? [state, []] : finish(state)
    case 'pinDue':
      return lock(state)
    case 'pinEntered':
      return unlock(state)
    case 'appLeft':
      return [{ ...state, isAway: true }, isShown ? [{ type: 'cancelTimer' }] : []]
    case 'appReturned':
      if (!state.isAway) return [state, []]
      return isShown ? begin({ ...state, isAway: false }) : [{ ...state, isAway: false }, []]
    case 'closedByCaller':
      if (state.waiting) return closeWaiting(state, state.waiting)
  }
  return isShown ? handle(state, event) : [state, []]
}
