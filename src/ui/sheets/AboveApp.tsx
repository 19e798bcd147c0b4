import { useBottomSheetModalInternal } from '@gorhom/bottom-sheet'
import { Portal } from '@gorhom/portal'
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { SheetOverlay } from './SheetOverlay'

/**
 * Draws something of a page where the sheets are drawn: over the whole app, with the frame of a modal page. It is
 * there only while its page is in front, so it never covers the PIN screen.
 */
export function AboveApp({ children }: { children: ReactNode }) {
  const { hostName } = useBottomSheetModalInternal()!
  if (!useIsFocused()) return null
  return (
    <Portal hostName={hostName}>
      <SheetOverlay>{children}</SheetOverlay>
    </Portal>
  )
}
