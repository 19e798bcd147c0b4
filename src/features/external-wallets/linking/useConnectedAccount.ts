import { useEffect, useEffectEvent } from 'react'
import { useWhenInFront } from '@/services/navigation/useWhenInFront'

/**
 * Hears of an account as soon as it is connected and this screen in front, and of every other one that takes its place.
 * Another app was in front for that, so the PIN may have become due meanwhile: it is entered first.
 */
export function useConnectedAccount(account: string | undefined, onConnected: (account: string) => void) {
  const whenInFront = useEffectEvent(useWhenInFront())
  const tell = useEffectEvent(onConnected)
  useEffect(() => {
    if (!account) return
    let isGone = false
    whenInFront(() => {
      if (!isGone) tell(account)
    })
    return () => {
      isGone = true
    }
  }, [account])
}
