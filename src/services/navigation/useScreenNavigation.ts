import { useRoute } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import { goBack, navigate, replace, reset } from './navigate'
import { navigationRef } from './navigationRef'
import { pageUnderLogin } from './pinScreen'

/**
 * The moves of one screen. They act only while this screen is in front, after the right PIN where one is due,
 * and are dropped otherwise: an answer that comes late, a timer or a closing sheet never moves a screen that
 * the customer has gone on to.
 */
export function useScreenNavigation() {
  const { key } = useRoute()
  const isInFront = () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.key === key

  const whileInFront =
    <Arguments extends unknown[]>(move: (...given: Arguments) => void) =>
    (...given: Arguments) =>
      lock.run({ kind: 'change' }, () => {
        if (isInFront()) move(...given)
      })

  return {
    isInFront,
    /** The customer works on this screen, whether or not a login lies over it. */
    isInUse: () => pageUnderLogin()?.key === key,
    /** Several steps that belong together. */
    run: whileInFront((steps: () => void) => steps()),
    goBack: whileInFront(goBack),
    navigate: whileInFront(navigate) as typeof navigate,
    replace: whileInFront(replace) as typeof replace,
    reset: whileInFront(reset),
  }
}
