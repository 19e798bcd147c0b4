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

/** What the message sheet is doing right now. Only the host draws from it. */
export const useSheetState = create(() => closedSheet)

let timer: ReturnType<typeof setTimeout> | undefined
let moveSheetOut = () => {}

const events: SheetEvent[] = []
let isBusy = false

/**
 * Tells the sheet's rules what happened and does what they answer. What happens meanwhile has its turn afterwards: a
 * message that was asked for on the way out opens when the old one's action has run.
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
  // What was asked for on the way out has waited for this.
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

/** All at once: half-cleared slots would read as a new request. */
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

/** Called by the host when it mounts; gives what it does when it goes away. */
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
