import { useState, type ReactNode } from 'react'
import { createToastChannel } from './toastChannel'
import { ToastHost } from './ToastHost'
import { renderToaster } from './toasts'
import { styles } from './toasts.styles'

/** A sheet covers the toasts of the app, so it shows its own: `toastHost` stands after everything else in it. */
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
