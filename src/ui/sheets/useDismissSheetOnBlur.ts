import { useBottomSheetModal } from '@gorhom/bottom-sheet'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useId } from 'react'

/**
 * For the sheet of a page, which covers the whole app: it closes when the page loses the focus, for example because a
 * link opens another page. Returns the name that the sheet must have. Dismissing by name only affects an open sheet. A
 * sheet that is dismissed while it is not open would never open again.
 */
export function useDismissSheetOnBlur() {
  const name = useId()
  const { dismiss } = useBottomSheetModal()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) dismiss(name)
  }, [dismiss, name, isFocused])
  return name
}
