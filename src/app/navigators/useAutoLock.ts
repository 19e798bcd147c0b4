import { focusManager } from '@tanstack/react-query'
import { useLayoutEffect } from 'react'
import { onAppStateChange } from '@/platform/appState'
import { setBackgroundInterval } from '@/platform/backgroundTimer'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { lock } from '@/services/session/lock'
import { isPinSkippedOnReturn } from '@/services/session/pinOnReturn'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { MINUTE } from '@/services/time'
import { isPinDueOnReturn } from './isPinDueOnReturn'

const HALF_HOUR = 30 * MINUTE

const { last_backgrounded_at } = LOCAL_STORAGE_KEYS.insecure

/**
 * Refetches old data, and data that failed to load. In a browser the query library does so by itself when the window
 * becomes visible, but screens show no error for a request that fails while the PIN screen covers them.
 */
const refetchAfterPin = () => void lock.pinEntered().then(() => focusManager.onFocus())

/** Makes the PIN due every half hour, and when the user returns to the app after some time in the background. */
export function useAutoLock() {
  const isSignedIn = useAuthenticationStore.use.isSignedIn()

  // A layout effect, so that this listener runs before those of the screens. A flow that has sent the user to another
  // app calls `askPinOnReturn` on the return. `isPinSkippedOnReturn` must be read before that.
  useLayoutEffect(() => {
    const stopTimer = setBackgroundInterval(() => {
      secureStorage.remove(last_backgrounded_at)
      lock.require()
      refetchAfterPin()
    }, HALF_HOUR)

    let wasInBackground = false
    const stopListening = onAppStateChange(state => {
      const hasReturned = state === 'active' && wasInBackground
      wasInBackground = state === 'background'
      if (state !== 'active') {
        secureStorage.set(last_backgrounded_at, String(Date.now()))
        return
      }
      const isDue = isPinDueOnReturn({
        leftAt: secureStorage.get(last_backgrounded_at),
        now: Date.now(),
        isPinSkipped: isPinSkippedOnReturn(),
        isSignedIn,
      })
      if (isDue) lock.require()
      if (hasReturned) refetchAfterPin()
    })

    return () => {
      stopTimer()
      stopListening()
    }
  }, [isSignedIn])
}
