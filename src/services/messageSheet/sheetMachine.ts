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
   * - `closing`: on its way out; presses count no more, and what is asked for now waits for the next opening
   */
  phase: 'closed' | 'opening' | 'open' | 'closing'
  /** Counts the openings: each draws a sheet of its own. */
  opening: number
  /** What the sheet draws. It stays as it is while the sheet closes. */
  shown: SheetContent
  /** Closed by the backdrop or by a confirmation button. */
  closedByAction: boolean
  /** Closed before it was able to: it closes as soon as it has been laid out. */
  closesWhenLaidOut: boolean
}

export type SheetEvent =
  /** The slots of the store hold this now. */
  | { type: 'asked'; content: SheetContent }
  /** The sheet starts to move in. */
  | { type: 'entering' }
  /** The sheet starts to move out: somebody dragged it down, or the machine itself dismissed it. */
  | { type: 'leaving' }
  /** The closing animation has ended. */
  | { type: 'closed' }
  | { type: 'backdropPressed' }
  | { type: 'confirmationPressed'; action?: () => unknown }
  /** By the close button, the `ctaButton`, the timer or a caller. */
  | { type: 'closeAsked' }

export type SheetEffect =
  | { type: 'dismiss' | 'hideKeyboard' | 'startTimer' | 'cancelTimer' }
  | { type: 'run'; action: () => unknown }
  /** Empties the slots that still hold what was shown. */
  | { type: 'clearSlots'; shown: SheetContent }

type Step = [SheetState, SheetEffect[]]

export const closedSheet: SheetState = {
  phase: 'closed',
  opening: 0,
  shown: { message: null, component: null },
  closedByAction: false,
  closesWhenLaidOut: false,
}

const run = (action?: () => unknown): SheetEffect[] => (action ? [{ type: 'run', action }] : [])

const timerOf = ({ message }: SheetContent): SheetEffect[] =>
  message && !message.disableTimer ? [{ type: 'startTimer' }] : []

/** A new message restarts the timer; a component arriving over a message stops it. */
function show(state: SheetState, content: SheetContent): Step {
  const { shown, phase } = state
  const messageIsNew = content.message !== shown.message
  const componentIsNew = content.component !== shown.component
  if (!messageIsNew && !componentIsNew) return [state, []]

  const next: SheetState = { ...state, shown: content, closedByAction: false }
  if (!content.message && !content.component) return close(next)

  const effects: SheetEffect[] = [{ type: 'cancelTimer' }]
  if (messageIsNew && content.message) {
    effects.push({ type: 'hideKeyboard' })
    if (!componentIsNew || !content.component) effects.push(...timerOf(content))
  }
  if (phase !== 'closed') return [next, effects]
  return [{ ...next, phase: 'opening', opening: state.opening + 1 }, effects]
}

function close(state: SheetState, closedByAction = false, action?: () => unknown): Step {
  const canClose = state.phase === 'open'
  return [
    { ...state, phase: 'closing', closedByAction, closesWhenLaidOut: !canClose },
    [{ type: 'cancelTimer' }, ...(canClose ? [{ type: 'dismiss' } as const] : []), ...run(action)],
  ]
}

function enter(state: SheetState): Step {
  if (state.phase === 'opening') return [{ ...state, phase: 'open' }, []]
  if (state.phase !== 'closing') return [state, []]
  if (state.closesWhenLaidOut) return [{ ...state, closesWhenLaidOut: false }, [{ type: 'dismiss' }]]
  // Caught by a finger on its way out and pulled up again.
  return [{ ...state, phase: 'open' }, state.shown.component ? [] : timerOf(state.shown)]
}

function finish({ shown, closedByAction, opening }: SheetState): Step {
  const alreadyDecided = closedByAction && shown.message?.onBackdropPress
  return [
    { ...closedSheet, opening },
    [{ type: 'clearSlots', shown }, ...run(alreadyDecided ? undefined : shown.message?.onDismissAction)],
  ]
}

/**
 * The rules of the message sheet, on which every flow that moves money relies. The host tells what happened
 * and carries out the effects in their order.
 *
 * Whatever closed the sheet, `onDismissAction` of the message shown runs once it has closed. The one
 * exception: with an `onBackdropPress`, a press on the backdrop or on a confirmation button decides alone.
 */
export function nextStep(state: SheetState, event: SheetEvent): Step {
  const { phase, shown } = state
  if (event.type === 'entering') return enter(state)
  if (event.type === 'closed') return phase === 'closed' ? [state, []] : finish(state)
  if (phase === 'closing') return [state, []]
  if (event.type === 'asked') return show(state, event.content)
  if (phase === 'closed') return [state, []]

  switch (event.type) {
    case 'backdropPressed':
      return shown.message?.disableDismiss ? [state, []] : close(state, true, shown.message?.onBackdropPress)
    case 'confirmationPressed':
      return close(state, true, event.action)
    case 'closeAsked':
      return close(state)
    case 'leaving':
      return [{ ...state, phase: 'closing' }, [{ type: 'cancelTimer' }]]
  }
}
