import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { createController } from './createController'
import { UiUtil } from './UiUtil'

export type ModalView = 'ConnectWallet' | 'WalletExplorer' | 'Qrcode' | 'Connecting'

interface RouterState {
  view: ModalView
  /** Since the last `replace`; the current view is the last one. */
  history: ModalView[]
  /** The wallet that "Connecting" waits for. */
  data?: { wallet?: WalletListing }
}

const record = createController<RouterState>({ view: 'ConnectWallet', history: ['ConnectWallet'] })

/** Which view of the modal shows. */
export const RouterCtrl = Object.assign(record, {
  /** Without data the view gets what the last one had. */
  push(view: ModalView, data = record.state.data) {
    if (view === record.state.view) return
    UiUtil.layoutAnimation()
    record.set({ view, data, history: [...record.state.history, view] })
  },
  replace: (view: ModalView) => record.set({ view, history: [view] }),
  goBack() {
    const history = record.state.history.slice(0, -1)
    const view = history.at(-1)
    if (!view) return
    UiUtil.layoutAnimation()
    record.set({ view, history })
  },
})
