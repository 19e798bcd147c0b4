import { createController } from './createController'

type ToastVariant = 'success' | 'error'

const record = createController({ open: false, message: '', variant: 'success' as ToastVariant })

/** The modal's own short notices. */
export const ToastCtrl = Object.assign(record, {
  openToast: (message: string, variant: ToastVariant) => record.set({ open: true, message, variant }),
  closeToast: () => record.set({ open: false }),
})
