import { useSyncExternalStore } from 'react'
import { DialogCard } from './DialogCard'
import { DialogLayer } from './DialogLayer'
import { currentDialog, subscribeToDialogs } from './queue'

/** Renders the dialogs that `askDialog` opens anywhere in the app. Mounted once, at the root. */
export function DialogHost() {
  const dialog = useSyncExternalStore(subscribeToDialogs, currentDialog, currentDialog)
  if (!dialog) return null

  const cancel = () => {
    if (dialog.request.cancelable) dialog.close()
  }
  return (
    <DialogLayer key={dialog.id} title={dialog.request.title} onCancel={cancel}>
      <DialogCard request={dialog.request} onAnswer={dialog.close} />
    </DialogLayer>
  )
}
