import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { createController } from './createController'
import { UiUtil } from './UiUtil'

export type ModalView = 'ConnectWallet' | 'WalletExplorer' | 'Qrcode' | 'Connecting'

interface RouterState {
  view: ModalView
  /** The views since the last `replace`. The last entry is the current view. */
  history: ModalView[]
  /** The wallet app that the view "Connecting" waits for. */
  data?: { wallet?: WalletListing }
}

const controller = createController<RouterState>({ view: 'ConnectWallet', history: ['ConnectWallet'] })

/** The modal's own navigation from view to view. */
export const RouterCtrl = Object.assign(controller, {
  /** Without `data`, the new view gets the data of the last one. */
  push(view: ModalView, data = controller.state.data) {
    if (view === controller.state.view) return
    UiUtil.layoutAnimation()
    controller.set({ view, data, history: [...controller.state.history, view] })
  },
  replace: (view: ModalView) => controller.set({ view, history: [view] }),
  goBack() {
    const history = controller.state.history.slice(0, -1)
    const view = history.at(-1)
    if (!view) return
    UiUtil.layoutAnimation()
    controller.set({ view, history })
  },
})
