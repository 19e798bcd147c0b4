import type { ReactNode } from 'react'

/** Puts toasts above native modal screens. Only iOS needs this, because only there they cover the rest of the app. */
export const ToastLayer = ({ children }: { children?: ReactNode }) => children
