import type { ReactNode, Ref } from 'react'

export interface PageFailure {
  /** Error code of the connection, or the HTTP status. */
  code: number
  description: string
}

export interface HostedPageControl {
  inject(script: string): void
}

export interface HostedPageProps {
  ref?: Ref<HostedPageControl>
  /** The name that a screen reader reads out. */
  title: string
  uri: string
  /**
   * Runs in the page after each load. `onMessage` receives what the script passes to
   * `window.ReactNativeWebView.postMessage`.
   */
  scriptAfterLoad: string
  onMessage: (text: string) => void
  onLoadStart?: () => void
  /** From 0 to 1. Browsers do not report it. */
  onLoadProgress?: (progress: number) => void
  /** Called after each load, also after a failed one. */
  onLoadEnd?: () => void
  /** The server responded with an error status. */
  onHttpError?: (failure: PageFailure) => void
  /** The page did not load. */
  onError?: (failure: PageFailure) => void
  /** Shown instead of a page that did not load. */
  errorChild?: ReactNode
}
