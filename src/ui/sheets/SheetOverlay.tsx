import type { ReactNode } from 'react'

/** Puts a sheet above native modal screens. Only iOS needs this, because only there they cover the rest of the app. */
export const SheetOverlay = ({ children }: { children?: ReactNode }) => children
