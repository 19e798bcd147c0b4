import { goBack } from '@/services/navigation/navigate'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/** Stands in for a screen that was opened without what it works with. Under another screen it waits for its turn. */
export function GoBack() {
  useOnFocus(goBack)
  return null
}
