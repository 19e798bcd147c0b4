import type { ReactNode, Ref } from 'react'

export interface PageFailure {
  /** Of the connection, or the HTTP status. */
  code: number
  description: string
}

export interface HostedPageControl {
  inject(script: string): void
}

export interface HostedPageProps {
  ref?: Ref<HostedPageControl>
  /** What a screen reader calls it. */
  title: string
  uri: string
  /**
   * Runs in the page after each load of it. What it gives to `window.ReactNativeWebView.postMessage` arrives at
   * `onMessage`.
   */
  scriptAfterLoad: string
  onMessage: (text: string) => void
  onLoadStart?: () => void
  /** From 0 to 1. A browser does not tell. */
  onLoadProgress?: (progress: number) => void
  /** After each load, also one that failed. */
  onLoadEnd?: () => void
  /** The page came with a status that means a failure. */
  onHttpError?: (failure: PageFailure) => void
  /** The page did not come. */
  onError?: (failure: PageFailure) => void
  /** Shown in its place then. */
  errorChild?: ReactNode
}
