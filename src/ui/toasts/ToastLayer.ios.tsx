import { useEffect, useReducer, type ReactNode } from 'react'
import { FullWindowOverlay } from 'react-native-screens'
import { appToasts } from './toastChannel'

/**
 * Above everything, as a sheet, but always there: a screen reader must still reach what lies below. A page that is
 * presented lies over whatever the window held before, so each toast brings a new overlay.
 */
export function ToastLayer({ children }: { children?: ReactNode }) {
  const [round, startRound] = useReducer((count: number) => count + 1, 0)
  useEffect(() => appToasts.store.subscribe(({ toast }) => toast && startRound()), [])
  return (
    <FullWindowOverlay key={round} unstable_accessibilityContainerViewIsModal={false}>
      {children}
    </FullWindowOverlay>
  )
}
