import { Component, type ComponentType, type PropsWithChildren } from 'react'
import { errorReporter } from '@/platform/errorReporting'

type Props = PropsWithChildren<{
  /** Rendered instead of the children after one of them has thrown an error. */
  fallback?: ComponentType
}>

export const DEFAULT_FALLBACK = () => null

/** A class, because React has no hook that catches the errors of child components. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError() {
    return { hasError: true }
  }

  override componentDidCatch(error: unknown) {
    errorReporter.captureException(error)
  }

  override render() {
    const { fallback: Fallback = DEFAULT_FALLBACK, children } = this.props
    return this.state.hasError ? <Fallback /> : children
  }
}
