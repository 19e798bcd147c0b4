import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { createStore } from 'zustand'

export interface ToastOptions {
  /** How long the toast is visible, in milliseconds. */
  duration?: number
}

export interface Toast extends ToastOptions {
  content: ReactElement
  /** Style of the frame around the content, which reaches down to the bottom edge. */
  style?: StyleProp<ViewStyle>
}

/** Connects the code that shows toasts with one toast host. A new toast replaces the last one. */
export function createToastChannel() {
  const store = createStore<{ toast?: Toast }>(() => ({}))
  return {
    store,
    show: (toast: Toast) => store.setState({ toast }),
    hide: () => store.setState({ toast: undefined }),
  }
}

export type ToastChannel = ReturnType<typeof createToastChannel>

/** The channel of the host that the app has above all screens. */
export const appToasts = createToastChannel()
