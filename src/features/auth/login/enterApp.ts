import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { resetBackgroundedAt } from './storedLogin'

/** The last step of every sign-in: replaces the sign-in screens with the signed-in app. */
export function enterApp() {
  const { setIsResetPinFlow, setIsSignedIn } = useAuthenticationStore.getState()
  setIsResetPinFlow(false)
  resetBackgroundedAt()
  // The signed-in navigator keeps every open screen that it has as well, such as the code screens. Resetting to the
  // stories, which it doesn't have, closes them all.
  reset({ name: ROUTES.Stories })
  setIsSignedIn(true)
}
