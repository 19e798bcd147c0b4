import { useEffect, useEffectEvent } from 'react'
import { onAppStateChange } from '@/platform/appState'
import type { ApiError } from '@/services/api/apiError'
import { showError } from '@/services/messageSheet/showError'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { USER_STATUS_ENUM } from '@/services/user/userApi'
import { useUserStore } from '@/services/user/userStore'
import { usePostRedeemCodeApi, type RedeemAnswer } from '../referralsApi'

async function isLetIn() {
  const user = await useUserStore
    .getState()
    .fetchUserDetails()
    .catch(() => undefined)
  return user?.status === USER_STATUS_ENUM.ACTIVE
}

const forgetWaiting = () => secureStorage.remove(LOCAL_STORAGE_KEYS.insecure.lastWhiteListedStatus)

/**
 * What both waiting rooms do. `onLetIn` runs when the backend says that the account may come in: on a return to
 * the app, or after a code that was accepted. Without it the customer goes on into the app at once.
 */
export function useGate(onLetIn?: () => void) {
  const { reset } = useScreenMoves()

  /** Through the PIN if it was not entered since the start. */
  function enter() {
    forgetWaiting()
    const { isSignedIn } = useAuthenticationStore.getState()
    reset({ name: isSignedIn ? ROUTES.Main : ROUTES.EnterPin })
  }

  async function check() {
    if (!(await isLetIn())) return
    forgetWaiting()
    if (onLetIn) onLetIn()
    else enter()
  }
  const onReturn = useEffectEvent(() => void check())
  useEffect(() => onAppStateChange(state => state === 'active' && onReturn()), [])

  const { redeemCode, isLoading } = usePostRedeemCodeApi({
    onSuccessHandler: (answer: RedeemAnswer | null) =>
      answer?.status === 'INVALID' ? showError('Invalid code') : check(),
    onErrorHandler: (error: ApiError) => showError(error),
  })

  return {
    isLetIn,
    redeemCode,
    isRedeeming: isLoading,
    enter,
  }
}
