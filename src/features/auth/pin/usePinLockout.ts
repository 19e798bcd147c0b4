import { useRef } from 'react'
import { useCountDown } from '../useCountDown'
import { countEntry, uncountEntry, UNLOCKED } from './pinLockout'

/** The lockout of one PIN screen after wrong entries. It is in memory only, so each new screen starts without one. */
export function usePinLockout() {
  const lock = useRef(UNLOCKED)
  const { countDown, startCountDown } = useCountDown()

  /** Counts a complete entry and returns whether it may be sent. */
  function countFullEntry() {
    const { entry, maySend, lockSeconds, lock: next } = countEntry(lock.current, Date.now())
    lock.current = next
    startCountDown(lockSeconds)

    /** Undoes the count of an entry that was sent but got no response. */
    function uncount() {
      lock.current = uncountEntry(lock.current, entry, Date.now())
      if (lock.current.until === 0) startCountDown(0)
    }
    return { maySend, uncount }
  }

  function unlock() {
    lock.current = UNLOCKED
    startCountDown(0)
  }

  return { countDown, countFullEntry, unlock }
}
