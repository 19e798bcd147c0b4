import { Component, type ComponentType, type PropsWithChildren } from 'react'
import { errorReporter } from '@/platform/errorReporting'

type Props = PropsWithChildren<{
  /** Drawn in place of the children once drawing them has failed. */
  fallback?: ComponentType
}>

export const DEFAULT_FALLBACK = () => null

/** Only a class can catch what goes wrong while its children are drawn. */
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
