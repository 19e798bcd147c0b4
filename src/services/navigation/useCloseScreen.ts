import { useNavigation } from '@react-navigation/native'
import { lock } from '@/services/session/lock'

/**
 * Closes the screen that holds the component, with all the pages that it has inside. `goBack` would leave only
 * the page in front.
 */
export function useCloseScreen() {
  const navigation = useNavigation()
  return () =>
    lock.run({ kind: 'back' }, () => {
      if (navigation.canGoBack()) navigation.goBack()
    })
}
