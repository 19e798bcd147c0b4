import type { ReactNode } from 'react'

/** Lifts toasts above native modal screens, which only iOS draws over the rest of the app. */
export const ToastLayer = ({ children }: { children?: ReactNode }) => children
