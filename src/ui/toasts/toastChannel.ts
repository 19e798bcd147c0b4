import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { createStore } from 'zustand'

export interface ToastOptions {
  /** How long the toast stays, in milliseconds. */
  duration?: number
}

export interface Toast extends ToastOptions {
  content: ReactElement
  /** The frame that holds the content, from the bottom edge up. */
  style?: StyleProp<ViewStyle>
}

/** Connects the code that shows toasts with one toast host. A new toast takes the place of the last one. */
export function createToastChannel() {
  const store = createStore<{ toast?: Toast }>(() => ({}))
  return {
    store,
    show: (toast: Toast) => store.setState({ toast }),
    hide: () => store.setState({ toast: undefined }),
  }
}

export type ToastChannel = ReturnType<typeof createToastChannel>

/** Leads to the host that the app places above all screens. */
export const appToasts = createToastChannel()
