import { goBack } from '@/services/navigation/navigate'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/**
 * Shown in place of a screen that was opened without the parameters it needs. It goes back as soon as it has the focus.
 * While another screen covers it, it waits.
 */
export function GoBack() {
  useOnFocus(goBack)
  return null
}
