import { useRef } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { clearPendingPayment } from '@/features/external-wallets/wallet-connect-modal/pendingPayment'
import { useCancelOrder } from '@/features/transactions/transactionApi'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import { showAlert } from '@/platform/dialogs'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { lock } from '@/services/session/lock'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

export interface CancellationTexts {
  /** The text of the confirmation dialog, below the question. */
  warning: string
  /** The title of the message after the cancellation. */
  title: string
  subMessage: string
  /** The label of the button in that message. It leads to a new order. */
  button: string
}

interface Cancellation extends CancellationTexts {
  transactionInfo: TransactionGroup
  refetch: () => unknown
  /** Called when the customer presses that button. */
  openNext: () => void
}

/**
 * Cancels a waiting order after the customer has confirmed it, and then shows a message. When the message closes, the
 * details page closes too. If the customer has left the page in the meantime, they stay where they are.
 */
export function useOrderCancellation({ transactionInfo, refetch, openNext, ...texts }: Cancellation) {
  const navigation = useScreenNavigation()
  const refreshMoney = useRefreshMoney()
  /**
   * Whether the cancellation was requested. A quick second press on the button opens a second dialog. Without this
   * check, its "Yes" would send a second request, whose error would replace the success message of the first.
   */
  const isRequested = useRef(false)

  const showCancelled = () =>
    useBottomSheetModal.getState().showModalWithMessage({
      type: 'success',
      message: texts.title,
      subMessage: texts.subMessage,
      confirmationButtons: [
        <Button
          key="next"
          type="primary"
          size="s-m"
          buttonText={texts.button}
          rightIcon={buttonIcon('arrow-right')}
          onPress={() => {
            navigation.goBack()
            openNext()
          }}
        />,
      ],
      // This also runs after the button was pressed. It does nothing then, because another screen is in front.
      onDismissAction: navigation.goBack,
    })

  const { id } = transactionInfo
  const { cancelOrder, isLoading } = useCancelOrder({
    onSuccessHandler: () => {
      clearPendingPayment(id)
      void refetch()
      // If the customer has gone back to a list, it must show the change.
      refreshMoney()
      // Over the details of another order, the message would seem to be about that order.
      navigation.run(showCancelled)
    },
    onErrorHandler: error => {
      isRequested.current = false
      showError(error)
    },
  })

  function cancel() {
    // The phone keeps its dialogs above every screen that opens. Above the PIN screen, anybody could press "Yes". Above
    // another order, the question would seem to be about that order.
    if (!id || isRequested.current || lock.isPinDue() || !navigation.isInFront()) return
    isRequested.current = true
    cancelOrder({ id })
  }

  const handleCancelOrder = () =>
    showAlert(
      'Are you sure you want to cancel this order?',
      texts.warning,
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Yes', onPress: cancel },
      ],
      { cancelable: false },
    )

  return { handleCancelOrder, isCancelingOrder: isLoading }
}
