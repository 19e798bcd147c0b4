import { useRef } from 'react'
import { useCountDown } from '../useCountDown'
import { countEntry, uncountEntry, UNLOCKED } from './pinLockout'

/** The lock of one PIN screen: in memory only, new at every opening. */
export function usePinLockout() {
  const lock = useRef(UNLOCKED)
  const { countDown, startCountDown } = useCountDown()

  /** Counts a full entry and tells whether it may be sent. */
  function countFullEntry() {
    const { entry, maySend, lockSeconds, lock: next } = countEntry(lock.current, Date.now())
    lock.current = next
    startCountDown(lockSeconds)

    /** For an entry that was sent and got no response. */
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
