import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { refreshVerification } from './startIdentityCheck'

const EVERY = 3000

/** Asks how the customer stands, now and every few seconds, as long as news is awaited and the screen in front. */
export function useVerificationPolling(isNewsAwaited: boolean) {
  useFocusEffect(
    useCallback(() => {
      if (!isNewsAwaited) return
      const ask = () => refreshVerification({ isPoll: true })
      ask()
      const timer = setInterval(ask, EVERY)
      return () => clearInterval(timer)
    }, [isNewsAwaited]),
  )
}
