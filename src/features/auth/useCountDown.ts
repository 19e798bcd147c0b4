import { useEffect, useState } from 'react'
import { setBackgroundInterval } from '@/platform/backgroundTimer'

/** How long the customer waits before another code can be sent. */
export const RESEND_LOCK_SECONDS = 59

const secondsUntil = (deadline: number, now: number) => Math.max(0, Math.ceil((deadline - now) / 1000))

/** Whole seconds that run down to 0, by the clock: a timer that sleeps in the background stretches nothing. */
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
