import { createController } from './createController'

type ToastVariant = 'success' | 'error'

/** How long one stays, from when it began to show. A second one meanwhile goes with the first. */
const SHOWN_MS = 2200

const record = createController({ open: false, message: '', variant: 'success' as ToastVariant })

/** The modal's own short notices. */
export const ToastCtrl = Object.assign(record, {
  openToast(message: string, variant: ToastVariant) {
    // Also where no view shows it: the next screen must not begin with it.
    if (!record.state.open) setTimeout(ToastCtrl.closeToast, SHOWN_MS)
    record.set({ open: true, message, variant })
  },
  closeToast: () => record.set({ open: false }),
})
