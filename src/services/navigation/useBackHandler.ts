import { usePreventRemove, type NavigationAction } from '@react-navigation/native'
import { navigationRef } from './navigationRef'
import { useScreenNavigation } from './useScreenNavigation'

/** One screen back, by a button, a gesture or the phone's own key. */
const isBackPress = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number } | undefined)?.count === 1)

/**
 * While it is on, the screen in front answers back presses itself and stays, unless the answer is false. Whatever
 * else removes it may do so: the end of a flow, a logout.
 */
export function useBackHandler(isOn: boolean, answer: () => boolean) {
  const { isInFront } = useScreenNavigation()
  usePreventRemove(isOn, ({ data: { action } }) => {
    const isAnswered = isBackPress(action) && isInFront() && answer()
    // The screen's own `dispatch` would name the screen as the source, of which a stack further out knows nothing.
    if (!isAnswered) navigationRef.dispatch(action)
  })
}
