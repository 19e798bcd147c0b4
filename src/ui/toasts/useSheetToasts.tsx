import { useState, type ReactNode } from 'react'
import { createToastChannel } from './toastChannel'
import { ToastHost } from './ToastHost'
import { renderToaster } from './toasts'
import { styles } from './toasts.styles'

/** A sheet covers the app's toasts, so it needs its own. Render `toastHost` as the last element in the sheet. */
export function useSheetToasts() {
  const [channel] = useState(createToastChannel)
  return {
    errorAlert: (message: string, icon?: ReactNode) =>
      channel.show({
        content: renderToaster({ message, type: 'error', icon }),
        style: styles.toasterContainer,
      }),
    toastHost: <ToastHost channel={channel} />,
  }
}
