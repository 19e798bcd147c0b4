import { useSyncExternalStore } from 'react'
import { onAppStateChange } from '@/platform/appState'
import { MINUTE } from '@/services/time'

/** The value changes at midnight, and when the time zone changes. */
const startOfToday = () => new Date().setHours(0, 0, 0, 0)

/** The callbacks of all mounted `useToday` hooks. One timer serves all of them, even in a long list. */
const viewers = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined
let stopListening: (() => void) | undefined

/**
 * Runs at every full minute, and so at midnight. A single timer until midnight would fire late after the device has
 * slept, and at the wrong time after its clock was changed.
 */
function look() {
  clearTimeout(timer)
  timer = setTimeout(look, MINUTE - (Date.now() % MINUTE))
  for (const compare of viewers) compare()
}

function subscribe(compare: () => void) {
  viewers.add(compare)
  if (viewers.size === 1) {
    stopListening = onAppStateChange(look)
    look()
  }
  return () => {
    viewers.delete(compare)
    if (viewers.size > 0) return
    clearTimeout(timer)
    stopListening?.()
  }
}

/** The start of today in the device's time zone, in milliseconds. At midnight, the component renders again. */
export const useToday = () => useSyncExternalStore(subscribe, startOfToday)
