import type { ReactNode } from 'react'
import { FullWindowOverlay } from 'react-native-screens'

export const SheetOverlay = ({ children }: { children?: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
)
