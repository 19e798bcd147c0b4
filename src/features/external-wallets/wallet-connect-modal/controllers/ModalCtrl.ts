import { isPairingAvailable } from '@/platform/walletConnect'
import { askForCode, onApproved } from '../connection/connection'
import { ExplorerCtrl } from '../explorer/ExplorerCtrl'
import { isExplorerOff } from './ConfigCtrl'
import { AccountCtrl, ClientCtrl } from './connectionCtrls'
import { createController } from './createController'
import { OptionsCtrl } from './OptionsCtrl'
import { RouterCtrl, type ModalView } from './RouterCtrl'
import { StorageUtil } from './StorageUtil'
import { ToastCtrl } from './ToastCtrl'

const LOOK_EVERY = 200
const LONGEST_WAIT = 30_000

const record = createController({ open: false })

const isReady = () => ClientCtrl.state.initialized && OptionsCtrl.state.isDataLoaded

function lookUntilReady(): Promise<boolean> {
  return new Promise(resolve => {
    const end = (ready: boolean) => {
      clearInterval(looking)
      clearTimeout(limit)
      resolve(ready)
    }
    const looking = setInterval(() => isReady() && end(true), LOOK_EVERY)
    const limit = setTimeout(() => end(false), LONGEST_WAIT)
  })
}

let waiting: Promise<boolean> | undefined

/** However often the modal is opened meanwhile, it waits once and complains once. */
function becomesReady(): Promise<boolean> {
  waiting ??= lookUntilReady().then(ready => {
    waiting = undefined
    if (!ready) ToastCtrl.openToast('Network error', 'error')
    return ready
  })
  return waiting
}

export const ModalCtrl = Object.assign(record, {
  /** Has a code kept ready for wallet apps, and shows the first view, or `route`. Done once the modal shows. */
  async open({ route }: { route?: ModalView } = {}): Promise<void> {
    if (!isPairingAvailable) return
    askForCode()
    if (AccountCtrl.state.isConnected) return
    RouterCtrl.replace(route ?? (isExplorerOff() ? 'Qrcode' : 'ConnectWallet'))
    // Fails in silence: whoever waits below is told.
    if (ExplorerCtrl.state.hasFailed) ExplorerCtrl.getWallets().catch(() => {})
    if (isReady() || (await becomesReady())) record.set({ open: !AccountCtrl.state.isConnected })
  },
  close: () => record.set({ open: false }),
})

onApproved(() => {
  // Who scanned the code has the wallet on another device: no app on this one is to be opened for it.
  if (RouterCtrl.state.view === 'Qrcode') void StorageUtil.removeDeepLinkWallet()
  ModalCtrl.close()
})
