import { usePreventRemove, type NavigationAction } from '@react-navigation/native'
import { navigationRef } from './navigationRef'
import { useScreenNavigation } from './useScreenNavigation'

/** Whether the action goes back by one screen: by a button, a gesture or the phone's back button. */
const isBackPress = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number } | undefined)?.count === 1)

/**
 * While `isOn` is true, a back press calls `onBack`, and the screen stays open unless `onBack` returns false. Other
 * actions can still close the screen, such as the end of a flow or a logout.
 */
export function useBackHandler(isOn: boolean, onBack: () => boolean) {
  const { isInFront } = useScreenNavigation()
  usePreventRemove(isOn, ({ data: { action } }) => {
    const isHandled = isBackPress(action) && isInFront() && onBack()
    // The screen's own `dispatch` would add the screen as the source of the action. An outer stack, which doesn't have
    // this screen, would then ignore the action.
    if (!isHandled) navigationRef.dispatch(action)
  })
}
