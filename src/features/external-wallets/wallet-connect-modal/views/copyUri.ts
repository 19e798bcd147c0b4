import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import { ToastCtrl } from '../controllers/ToastCtrl'

/** Gives the pairing code to the screen, which copies it. Does nothing if there is no code. */
export function copyUri(onCopyClipboard: (uri: string) => void): void {
  const { pairingUri } = WcConnectionCtrl.state
  if (!pairingUri) return
  onCopyClipboard(pairingUri)
  ToastCtrl.openToast('Link copied', 'success')
}
