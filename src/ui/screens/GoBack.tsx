import { goHome } from '@/services/navigation/goHome'
import { goBack } from '@/services/navigation/navigate'
import { isLowestInFront } from '@/services/navigation/rootNavigation'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/**
 * Shown in place of a screen that was opened without the parameters it needs. It goes back as soon as it has the focus.
 * While another screen covers it, it waits. If no screen is below it, it opens the home.
 */
export function GoBack() {
  useOnFocus(() => (isLowestInFront() ? goHome() : goBack()))
  return null
}
