import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import { ToastCtrl } from '../controllers/ToastCtrl'

/** Hands the code to the screen that copies it; without a code there is nothing to copy. */
export function copyUri(onCopyClipboard: (uri: string) => void): void {
  const { pairingUri } = WcConnectionCtrl.state
  if (!pairingUri) return
  onCopyClipboard(pairingUri)
  ToastCtrl.openToast('Link copied', 'success')
}
