import { createController } from './createController'

type ToastVariant = 'success' | 'error'

/**
 * After this time a toast closes. The view fades it out before. If a second toast replaces it meanwhile, both close
 * when the time of the first is over.
 */
const OPEN_MS = 2500

const controller = createController({ open: false, message: '', variant: 'success' as ToastVariant })

/** The modal's own toasts. */
export const ToastCtrl = Object.assign(controller, {
  openToast(message: string, variant: ToastVariant) {
    // Close the toast even if no view shows it. Otherwise the next screen would open with it.
    if (!controller.state.open) setTimeout(ToastCtrl.closeToast, OPEN_MS)
    controller.set({ open: true, message, variant })
  },
  closeToast: () => controller.set({ open: false }),
})
