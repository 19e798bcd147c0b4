import { useState } from 'react'
import { useCountDown } from '../useCountDown'
import { countEntry, UNLOCKED } from './pinLock'

/** The lock of one PIN screen: in memory only, new at every opening. */
export function usePinLock() {
  const [lock, setLock] = useState(UNLOCKED)
  const { countDown, startCountDown } = useCountDown()

  /** Counts a full entry and tells whether it may be sent. */
  function countFullEntry(): boolean {
    const counted = countEntry(lock, Date.now())
    setLock(counted.lock)
    startCountDown(counted.lockSeconds)
    return counted.maySend
  }

  return { countDown, countFullEntry }
}
