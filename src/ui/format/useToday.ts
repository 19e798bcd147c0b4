import { useSyncExternalStore } from 'react'
import { onAppStateChange } from '@/platform/appState'
import { MINUTE } from '@/services/time'

/** Another one after midnight, and where the time zone has changed. */
const startOfToday = () => new Date().setHours(0, 0, 0, 0)

/** Whatever shows the day. One timer serves every row of a list. */
const viewers = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined
let stopListening: (() => void) | undefined

/**
 * Looks at the clock each full minute, of which midnight is one. A timer that waits for midnight itself comes late when
 * the device has slept, and at the wrong time when its clock was set.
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

/** When today began on the device's calendar, in milliseconds. What is drawn by it follows at midnight. */
export const useToday = () => useSyncExternalStore(subscribe, startOfToday)
