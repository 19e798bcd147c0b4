import type { PropsWithChildren } from 'react'
import { ErrorBoundary } from './ErrorBoundary'
import { Fallback } from './Fallback'

/** Shows the crash screen if a component throws an error while it renders. */
export const AppErrorBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={Fallback}>{children}</ErrorBoundary>
)
