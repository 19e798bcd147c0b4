import { useEffect, useState } from 'react'
import { setBackgroundInterval } from '@/platform/backgroundTimer'

/** How long the customer must wait for another code. */
export const RESEND_LOCK_SECONDS = 59

const secondsUntil = (deadline: number, now: number) => Math.max(0, Math.ceil((deadline - now) / 1000))

/** A countdown in whole seconds. It follows the clock, so time in the background counts although timers pause there. */
export function useCountDown(initialSeconds = 0) {
  const [now, setNow] = useState(Date.now)
  const [deadline, setDeadline] = useState(now + initialSeconds * 1000)

  const countDown = secondsUntil(deadline, now)
  const isRunning = countDown > 0

  useEffect(() => {
    if (isRunning) return setBackgroundInterval(() => setNow(Date.now()), 1000)
  }, [isRunning, deadline])

  function startCountDown(seconds: number) {
    const start = Date.now()
    setNow(start)
    setDeadline(start + seconds * 1000)
  }

  return { countDown, startCountDown }
}
