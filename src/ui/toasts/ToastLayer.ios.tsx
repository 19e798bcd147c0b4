import type { ReactNode } from 'react'
import { FullWindowOverlay } from 'react-native-screens'

/** Above everything, as a sheet, but always there: a screen reader must still reach what lies below. */
export const ToastLayer = ({ children }: { children?: ReactNode }) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
)
