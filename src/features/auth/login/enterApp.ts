import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { resetBackgroundedAt } from './storedLogin'

/** The last step of every sign-in: the signed-in app takes the place of the sign-in screens. */
export function enterApp() {
  const { setIsResetPinFlow, setIsSignedIn } = useAuthenticationStore.getState()
  setIsResetPinFlow(false)
  resetBackgroundedAt()
  // The app takes over every open screen that it has too, the code screens among them. It has no stories.
  reset({ name: ROUTES.Stories })
  setIsSignedIn(true)
}
