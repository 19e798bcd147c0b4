import { useBottomSheetModalInternal } from '@gorhom/bottom-sheet'
import { Portal } from '@gorhom/portal'
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { useCloseOnBack } from '@/platform/hardwareBack/useCloseOnBack'
import { SheetOverlay } from './SheetOverlay'

interface SheetPortalProps {
  close: () => void
  children: ReactNode
}

/**
 * Renders a page's own sheet where all other sheets are rendered: above the whole app, including the frame of a modal
 * page. It is mounted only while its page has the focus, so it never covers the PIN screen.
 */
export function SheetPortal(props: SheetPortalProps) {
  const provider = useBottomSheetModalInternal(true)
  // Without a `SheetProvider`, as in the test of a single component, the sheet is rendered in its place.
  if (!provider) return props.children
  return <PortalOnFocusedPage {...props} hostName={provider.hostName} />
}

function PortalOnFocusedPage({ hostName, ...props }: SheetPortalProps & { hostName: string }) {
  if (!useIsFocused()) return null
  return (
    <Portal hostName={hostName}>
      <Sheet {...props} />
    </Portal>
  )
}

function Sheet({ close, children }: SheetPortalProps) {
  useCloseOnBack(close)
  return <SheetOverlay>{children}</SheetOverlay>
}
