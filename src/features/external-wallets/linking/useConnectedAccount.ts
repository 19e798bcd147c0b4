import { useEffect, useEffectEvent } from 'react'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'

/**
 * Hears of an account as soon as it is connected, and of every other one that takes its place. Another app was in front
 * for that, so the PIN may have become due meanwhile: it is entered first. What connects under another screen was
 * connected for that one.
 */
export function useConnectedAccount(account: string | undefined, onConnected: (account: string) => void) {
  const whileInFront = useEffectEvent(useScreenMoves().run)
  const tell = useEffectEvent(onConnected)
  useEffect(() => {
    if (!account) return
    let isGone = false
    whileInFront(() => {
      if (!isGone) tell(account)
    })
    return () => {
      isGone = true
    }
  }, [account])
}
