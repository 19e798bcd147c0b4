import type { ReactNode } from 'react'

/** Lifts a sheet above native modal screens, which only iOS draws over the rest of the app. */
export const SheetOverlay = ({ children }: { children?: ReactNode }) => children
