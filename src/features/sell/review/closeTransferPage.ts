import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { successSheet } from '@/features/external-wallets/paying/paymentSheets'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { goBack } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'

/**
 * Closes the page that asks the customer to pay this order by hand, and tells them of the payment. Call it when the
 * linked wallet has paid after a refusal: otherwise the customer would pay again.
 */
export function closeTransferPage(order: TransactionGroup, successTitle: string) {
  lock.run({ kind: 'change' }, () => {
    const { name, params } = navigationRef.getCurrentRoute() ?? {}
    const shown = params?.orderDetails as TransactionGroup | undefined
    if (name !== ROUTES.ManualSellTransferModal || shown?.id !== order.id) return
    goBack()
    // Also replaces the QR code of the page.
    useBottomSheetModal.getState().showModalWithMessage(successSheet(successTitle))
  })
}
