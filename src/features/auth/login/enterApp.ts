import { useAuthenticationStore } from '@/services/session/authenticationStore'

/** The last step of every sign-in: the signed-in app takes the place of the sign-in screens. */
export function enterApp() {
  const { setIsResetPinFlow, setIsSignedIn } = useAuthenticationStore.getState()
  setIsResetPinFlow(false)
  setIsSignedIn(true)
}
