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
  /** Under the question whether it shall be cancelled. */
  warning: string
  /** Of the sheet that says that it is. */
  title: string
  subMessage: string
  /** Leads to another order. */
  button: string
}

interface Cancellation extends CancellationTexts {
  transactionInfo: TransactionGroup
  refetch: () => unknown
  /** Opens what the button names. */
  openNext: () => void
}

/**
 * Cancels a waiting order after a question. The details are left once it is done, for the next screen or for the one
 * below; whoever has left them meanwhile stays where they are.
 */
export function useOrderCancellation({ transactionInfo, refetch, openNext, ...texts }: Cancellation) {
  const moves = useScreenNavigation()
  const refreshMoney = useRefreshMoney()
  /** A quick second press asks twice, and the second "Yes" would be refused over the first one's success. */
  const isAsked = useRef(false)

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
            moves.goBack()
            openNext()
          }}
        />,
      ],
      // After the button it finds another screen in front.
      onDismissAction: moves.goBack,
    })

  const { id } = transactionInfo
  const { cancelOrder, isLoading } = useCancelOrder({
    onSuccessHandler: () => {
      clearPendingPayment(id)
      void refetch()
      // Whoever has left the details finds the lists as they are now.
      refreshMoney()
      // Over another order it would seem to speak of that one.
      moves.run(showCancelled)
    },
    onErrorHandler: error => {
      isAsked.current = false
      showError(error)
    },
  })

  function cancel() {
    // The phone keeps its dialogs above whatever opens: the PIN screen, where anybody can press them, or another order.
    if (!id || isAsked.current || lock.isPinDue() || !moves.isInFront()) return
    isAsked.current = true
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
