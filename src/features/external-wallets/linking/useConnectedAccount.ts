import { useEffect, useEffectEvent } from 'react'
import { useWhenInFront } from '@/services/navigation/useWhenInFront'

/**
 * Calls `onConnected` for every newly connected account, as soon as this screen is in front. The customer was in
 * another app to connect it, so the PIN may be due by then: the call waits until the PIN is entered.
 */
export function useConnectedAccount(account: string | undefined, onConnected: (account: string) => void) {
  const whenInFront = useEffectEvent(useWhenInFront())
  const notify = useEffectEvent(onConnected)
  useEffect(() => {
    if (!account) return
    let isOutdated = false
    whenInFront(() => {
      if (!isOutdated) notify(account)
    })
    return () => {
      isOutdated = true
    }
  }, [account])
}
