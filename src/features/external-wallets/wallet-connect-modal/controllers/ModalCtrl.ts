import { isPairingAvailable } from '@/platform/walletConnect'
import { requestCode, onApproved } from '../connection/connection'
import { ExplorerCtrl } from '../explorer/ExplorerCtrl'
import { isExplorerOff } from './ConfigCtrl'
import { AccountCtrl, ClientCtrl } from './connectionCtrls'
import { createController } from './createController'
import { OptionsCtrl } from './OptionsCtrl'
import { RouterCtrl, type ModalView } from './RouterCtrl'
import { StorageUtil } from './StorageUtil'
import { ToastCtrl } from './ToastCtrl'

const POLL_INTERVAL = 200
const TIMEOUT = 30_000

const controller = createController({ open: false })

const isReady = () => ClientCtrl.state.initialized && OptionsCtrl.state.isDataLoaded

function pollUntilReady(): Promise<boolean> {
  return new Promise(resolve => {
    const end = (ready: boolean) => {
      clearInterval(interval)
      clearTimeout(timeout)
      resolve(ready)
    }
    const interval = setInterval(() => isReady() && end(true), POLL_INTERVAL)
    const timeout = setTimeout(() => end(false), TIMEOUT)
  })
}

let waiting: Promise<boolean> | undefined

/** Calls that come meanwhile share one wait and one error message. */
function waitUntilReady(): Promise<boolean> {
  waiting ??= pollUntilReady().then(ready => {
    waiting = undefined
    if (!ready) ToastCtrl.openToast('Network error', 'error')
    return ready
  })
  return waiting
}

export const ModalCtrl = Object.assign(controller, {
  /**
   * Keeps a pairing code ready for wallet apps, and shows the first view, or `route`. Resolves when the modal is open,
   * or when it can't be opened.
   */
  async open({ route }: { route?: ModalView } = {}): Promise<void> {
    if (!isPairingAvailable) return
    requestCode()
    if (AccountCtrl.state.isConnected) return
    RouterCtrl.replace(route ?? (isExplorerOff() ? 'Qrcode' : 'ConnectWallet'))
    // No message for this failure: if the list doesn't load in time, `waitUntilReady` shows one.
    if (ExplorerCtrl.state.hasFailed) ExplorerCtrl.getWallets().catch(() => {})
    if (isReady() || (await waitUntilReady())) controller.set({ open: !AccountCtrl.state.isConnected })
  },
  close: () => controller.set({ open: false }),
})

onApproved(() => {
  // The customer has scanned the code with a wallet on another device, so the library must not open an app on this one.
  if (RouterCtrl.state.view === 'Qrcode') void StorageUtil.removeDeepLinkWallet()
  ModalCtrl.close()
})
