import { useSyncExternalStore } from 'react'
import { onAppStateChange } from '@/platform/appState'
import { MINUTE } from '@/services/time'

/** The value changes at midnight, and when the time zone changes. */
const startOfToday = () => new Date().setHours(0, 0, 0, 0)

/** The callbacks of all mounted `useToday` hooks. One timer serves all of them, even in a long list. */
const subscribers = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined
let stopListening: (() => void) | undefined

/**
 * Runs at every full minute, and so at midnight. A single timer until midnight would fire late after the device has
 * slept, and at the wrong time after its clock was changed.
 */
function notifySubscribers() {
  clearTimeout(timer)
  timer = setTimeout(notifySubscribers, MINUTE - (Date.now() % MINUTE))
  for (const onChange of subscribers) onChange()
}

function subscribe(onChange: () => void) {
  subscribers.add(onChange)
  if (subscribers.size === 1) {
    stopListening = onAppStateChange(notifySubscribers)
    notifySubscribers()
  }
  return () => {
    subscribers.delete(onChange)
    if (subscribers.size > 0) return
    clearTimeout(timer)
    stopListening?.()
  }
}

/** The start of today in the device's time zone, in milliseconds. At midnight, the component renders again. */
export const useToday = () => useSyncExternalStore(subscribe, startOfToday)
