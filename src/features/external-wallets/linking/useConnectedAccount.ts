import { useEffect, useEffectEvent } from 'react'
import { lock } from '@/services/session/lock'

/**
 * Hears of an account as soon as it is connected, and of every other one that takes its place. Another app was in front
 * for that, so the PIN may have become due meanwhile: it is entered first.
 */
export function useConnectedAccount(account: string | undefined, onConnected: (account: string) => void) {
  const tell = useEffectEvent(onConnected)
  useEffect(() => {
    if (!account) return
    let isGone = false
    void lock.pinEntered().then(() => {
      if (!isGone) tell(account)
    })
    return () => {
      isGone = true
    }
  }, [account])
}
