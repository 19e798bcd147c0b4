import type { PropsWithChildren } from 'react'
import { ErrorBoundary } from './ErrorBoundary'
import { Fallback } from './Fallback'

/** Whatever fails while it is drawn, the user gets an apology and a way to start again. */
export const AppErrorBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={Fallback}>{children}</ErrorBoundary>
)
