import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native'

/** One screen back, by a button, a gesture or the phone's own key. */
const isBackPress = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number } | undefined)?.count === 1)

/**
 * While it is on, the screen answers back presses itself and stays, unless the answer is false. Whatever else
 * removes it may do so: the end of a flow, a logout.
 */
export function useBackPresses(isOn: boolean, answer: () => boolean) {
  const navigation = useNavigation()
  usePreventRemove(isOn, ({ data: { action } }) => {
    if (!isBackPress(action) || !answer()) navigation.dispatch(action)
  })
}
