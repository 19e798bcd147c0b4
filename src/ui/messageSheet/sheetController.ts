import { create } from 'zustand'
import { currentAppState, onAppStateChange } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import {
  closedSheet,
  MESSAGE_TIME,
  sheetReducer,
  type SheetContent,
  type SheetEffect,
  type SheetEvent,
} from '@/services/messageSheet/sheetMachine'
import { runHandler } from '@/services/query/runHandler'
import { lock } from '@/services/session/lock'

/** The state of the message sheet. Only the sheet itself renders from it. */
export const useSheetState = create(() => closedSheet)

let timer: ReturnType<typeof setTimeout> | undefined
let moveSheetOut = () => {}

const events: SheetEvent[] = []
let isBusy = false

/**
 * Passes an event to `sheetReducer`, and carries out the effects that it returns. An event that occurs meanwhile waits
 * until that is done: a message that was requested while the sheet closed opens after the old message's action has run.
 */
export function sendToSheet(event: SheetEvent) {
  events.push(event)
  if (isBusy) return
  isBusy = true
  try {
    for (let next = events.shift(); next; next = events.shift()) take(next)
  } finally {
    isBusy = false
  }
}

function take(event: SheetEvent) {
  const [state, effects] = sheetReducer(useSheetState.getState(), event)
  useSheetState.setState(state, true)
  effects.forEach(carryOut)
  // A message that was requested while the sheet closed has waited for this event.
  if (event.type === 'closed' || event.type === 'entering') events.push(whatIsAsked())
}

function carryOut(effect: SheetEffect) {
  switch (effect.type) {
    case 'dismiss':
      return moveSheetOut()
    case 'hideKeyboard':
      return keyboard.dismiss()
    case 'startTimer':
      clearTimeout(timer)
      timer = setTimeout(() => sendToSheet({ type: 'closeAsked' }), MESSAGE_TIME)
      return
    case 'cancelTimer':
      return clearTimeout(timer)
    case 'clearSlots':
      return clearSlots(effect.shown)
    case 'run':
      return runHandler(effect.action, undefined)
  }
}

/** Clears all slots in one update. Otherwise, half-cleared slots would look like a new request. */
function clearSlots({ message, component }: SheetContent) {
  useBottomSheetModal.setState(slots => ({
    isVisibleWithContent: slots.isVisibleWithContent === message ? null : slots.isVisibleWithContent,
    isVisibleWithComponent: slots.isVisibleWithComponent === component ? null : slots.isVisibleWithComponent,
    loginMessage: slots.loginMessage === message ? null : slots.loginMessage,
  }))
}

function whatIsAsked(): SheetEvent {
  const { isVisibleWithContent, isVisibleWithComponent, loginMessage } = useBottomSheetModal.getState()
  const content = { message: isVisibleWithContent || null, component: isVisibleWithComponent }
  return { type: 'asked', content, login: loginMessage }
}

function followPin(isDue: boolean) {
  sendToSheet({ type: isDue ? 'pinDue' : 'pinEntered' })
  if (!isDue) useBottomSheetModal.setState({ loginMessage: null })
}

/** The host calls this when it mounts, and calls the returned function when it unmounts. */
export function startSheet(moveOut: () => void) {
  moveSheetOut = moveOut
  const tellAppState = () => sendToSheet({ type: currentAppState() === 'active' ? 'appReturned' : 'appLeft' })
  const stops = [
    useBottomSheetModal.subscribe(() => sendToSheet(whatIsAsked())),
    lock.onChange(followPin),
    onAppStateChange(tellAppState),
  ]
  if (lock.isPinDue()) followPin(true)
  tellAppState()
  sendToSheet(whatIsAsked())
  return () => {
    stops.forEach(stop => stop())
    clearTimeout(timer)
    useSheetState.setState(closedSheet, true)
  }
}
