import { useNavigation } from '@react-navigation/native'
import { lock } from '@/services/session/lock'

/**
 * Closes the screen that contains the component, with all pages of its nested stack. `goBack` would close only the page
 * in front.
 */
export function useCloseScreen() {
  const navigation = useNavigation()
  return () =>
    lock.run({ kind: 'back' }, () => {
      if (navigation.canGoBack()) navigation.goBack()
    })
}
