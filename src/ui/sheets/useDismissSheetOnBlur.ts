import { useBottomSheetModal } from '@gorhom/bottom-sheet'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useId } from 'react'

/**
 * For the sheet of a page, which lies over the whole app: it closes when the page is left, as by a link. Gives the
 * sheet's name. By that only an open one is dismissed: the library never shows one again that was not open.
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
