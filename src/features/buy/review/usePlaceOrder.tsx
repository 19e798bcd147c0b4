import { useRef, useState } from 'react'
import { usePlaceBuyCryptoApi, type BuyOrder } from '@/features/customer/banking/rampApi'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useRefreshWallets } from '@/features/external-wallets/linkedWalletUnits'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import type { ApiError } from '@/services/api/apiError'
import { showError } from '@/services/messageSheet/showError'
import type { MessageRequest } from '@/services/messageSheet/messageSheetStore'
import { showThen } from '@/services/messageSheet/showThen'
import { useShownMessage } from '@/services/messageSheet/useShownMessage'
import { goBack } from '@/services/navigation/navigate'
import { useBackHandler } from '@/services/navigation/useBackHandler'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useWhenInFront } from '@/services/navigation/useWhenInFront'
import { lock } from '@/services/session/lock'
import { Button } from '@/ui/primitives/Button'
import { useReplaceOrderPrompt, type ReplaceOrderPromptProps } from './useReplaceOrderPrompt'

/** What a press has asked for. The price that came with it counts, whatever has been answered since. */
interface Attempt {
  /** Nothing when the order would lead nowhere. */
  order: BuyOrder | undefined
  /** Where the money goes is told once "Order created" is closed. */
  onPlaced: (order: TransactionGroup) => void
}

interface PlaceOrderProps extends Pick<ReplaceOrderPromptProps, 'walletId' | 'isRival' | 'waitsForList'> {
  texts: {
    /** Title of the message for a placed order. */
    created: string
    /** For a refusal that says nothing. */
    notCreated: string
  }
}

/**
 * Places an order that the customer pays by bank transfer. Only one can wait for its transfer, so whoever has one is
 * asked before it is replaced. One attempt runs at a time, from the press to the answer.
 */
export function usePlaceOrder({ texts, ...rivals }: PlaceOrderProps) {
  const { isInFront, ...moves } = useScreenNavigation()
  const refreshMoney = useRefreshMoney()
  const refreshWallets = useRefreshWallets()
  const running = useRef<Attempt | null>(null)
  const [isBusy, setIsBusy] = useState(false)
  const [placedId, setPlacedId] = useState<string>()
  const sheet = useShownMessage()
  const whenInFront = useWhenInFront()

  const question = useReplaceOrderPrompt({
    ...rivals,
    placedId,
    texts: {
      message: 'Replace previous order?',
      subMessage: 'You can only have one pending order at a time',
    },
    onCancel: () =>
      moves.run(() => {
        goBack()
        goBack()
      }),
    onListError: error => {
      if (isInFront() && !isOccupied()) showError(error)
    },
  })

  const isOccupied = () => running.current !== null || sheet.isOpen() || question.isOpen()

  function end() {
    running.current = null
    setIsBusy(false)
    // Also after a failure: an order whose answer was lost may wait now, and must not be replaced unasked.
    refreshMoney()
  }

  /** Over another screen it would lead nowhere: whoever has followed a link is told on the way back. */
  const tell = (message: MessageRequest, goOn: () => void) =>
    whenInFront(() =>
      sheet.watch(() => showThen(message, () => (isInFront() ? goOn() : tell(message, goOn)))),
    )

  const { placeBuyCrypto } = usePlaceBuyCryptoApi({
    onSuccessHandler(order) {
      const attempt = running.current
      end()
      setPlacedId(order.id)
      const message = {
        type: 'success',
        message: texts.created,
        subMessage: 'The bank details for your deposit are on the next screen',
        ctaButton: <Button type="primary" size="s-m" buttonText="See bank details" />,
      }
      tell(message, () => attempt?.onPlaced(order))
    },
    onErrorHandler(error: ApiError) {
      end()
      // The order may be refused because its wallet was unlinked on another device.
      refreshWallets()
      const message = {
        type: 'error',
        message: 'Failed to create order',
        subMessage: error.message || texts.notCreated,
        ctaButton: <Button type="primary" size="s-m" buttonText="Try again" />,
      }
      tell(message, goBack)
    },
  })

  async function place(attempt: Attempt) {
    if (running.current) return
    running.current = attempt
    await lock.pinEntered()
    if (!attempt.order || !isInFront()) {
      running.current = null
      if (isInFront()) showError(undefined)
      return
    }
    setIsBusy(true)
    placeBuyCrypto(attempt.order)
  }

  useBackHandler(isBusy, () => true)

  return {
    placeOrder: (attempt: Attempt) => question.placeOrAsk(() => place(attempt)),
    isBusy: isBusy || question.isPressed,
    /** An order runs, or the customer has its question or its result before them: nothing else may take their place. */
    isOccupied,
  }
}
