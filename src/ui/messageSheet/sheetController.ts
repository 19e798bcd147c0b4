import { create } from 'zustand'
import { keyboard } from '@/platform/keyboard'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import {
  closedSheet,
  MESSAGE_TIME,
  nextStep,
  type SheetContent,
  type SheetEffect,
  type SheetEvent,
} from '@/services/messageSheet/sheetMachine'
import { runHandler } from '@/services/query/runHandler'

/** What the message sheet is doing right now. Only the host draws from it. */
export const useSheetState = create(() => closedSheet)

/** Counts the timers that were started: the ring around the close button runs with the latest one. */
export const useTimerCount = create(() => 0)

let timer: ReturnType<typeof setTimeout> | undefined
let moveSheetOut = () => {}

/** Tells the sheet's rules what happened and does what they answer. */
export function sendToSheet(event: SheetEvent) {
  const [state, effects] = nextStep(useSheetState.getState(), event)
  useSheetState.setState(state, true)
  effects.forEach(carryOut)
  // What was asked for on the way out has waited for this.
  if (event.type === 'closed' || event.type === 'entering') showWhatIsAsked()
}

function carryOut(effect: SheetEffect) {
  switch (effect.type) {
    case 'dismiss':
      return moveSheetOut()
    case 'hideKeyboard':
      return keyboard.dismiss()
    case 'startTimer':
      timer = setTimeout(() => sendToSheet({ type: 'closeAsked' }), MESSAGE_TIME)
      useTimerCount.setState(count => count + 1, true)
      return
    case 'cancelTimer':
      return clearTimeout(timer)
    case 'clearSlots':
      return clearSlots(effect.shown)
    case 'run':
      return runHandler(effect.action, undefined)
  }
}

/** Both at once: half-cleared slots would read as a new request. */
function clearSlots({ message, component }: SheetContent) {
  useBottomSheetModal.setState(slots => ({
    isVisibleWithContent: slots.isVisibleWithContent === message ? null : slots.isVisibleWithContent,
    isVisibleWithComponent: slots.isVisibleWithComponent === component ? null : slots.isVisibleWithComponent,
  }))
}

function showWhatIsAsked() {
  const { isVisibleWithContent, isVisibleWithComponent } = useBottomSheetModal.getState()
  sendToSheet({
    type: 'asked',
    content: { message: isVisibleWithContent || null, component: isVisibleWithComponent },
  })
}

/** Called by the host when it mounts; gives what it does when it goes away. */
export function startSheet(moveOut: () => void) {
  moveSheetOut = moveOut
  const unsubscribe = useBottomSheetModal.subscribe(showWhatIsAsked)
  showWhatIsAsked()
  return () => {
    unsubscribe()
    clearTimeout(timer)
    useSheetState.setState(closedSheet, true)
  }
}
