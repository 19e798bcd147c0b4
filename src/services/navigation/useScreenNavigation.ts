import { useRoute } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import { goBack, navigate, replace, reset } from './navigate'
import { navigationRef } from './navigationRef'
import { pageUnderLogin } from './pinScreen'

/**
 * Navigation for responses, timers and closing sheets. The functions do nothing if another screen is in front: the user
 * has gone on, and a late response must not take them away from there. If the PIN is due, they wait for it first.
 */
export function useScreenNavigation() {
  const { key } = useRoute()
  const isInFront = () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.key === key

  const whileInFront =
    <Arguments extends unknown[]>(action: (...given: Arguments) => void) =>
    (...given: Arguments) =>
      lock.run({ kind: 'change' }, () => {
        if (isInFront()) action(...given)
      })

  return {
    isInFront,
    /** Whether the user works on this screen, even if the PIN screen covers it. */
    isInUse: () => pageUnderLogin()?.key === key,
    /** Runs several steps that belong together. */
    run: whileInFront((steps: () => void) => steps()),
    goBack: whileInFront(goBack),
    navigate: whileInFront(navigate) as typeof navigate,
    replace: whileInFront(replace) as typeof replace,
    reset: whileInFront(reset),
  }
}
