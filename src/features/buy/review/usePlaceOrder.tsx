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

/** One tap on the order button. The order keeps the price of that moment, even if a newer one arrives. */
interface Attempt {
  /** `undefined` if a part of the order is missing. The customer then sees an error. */
  order: BuyOrder | undefined
  /** Runs after the customer has closed "Order created", and opens the bank details. */
  onPlaced: (order: TransactionGroup) => void
}

interface PlaceOrderProps extends Pick<
  ReplaceOrderPromptProps,
  'walletId' | 'otherWalletId' | 'isRival' | 'waitsForList'
> {
  texts: {
    /** Title of the message for a placed order. */
    created: string
    /** Shown if the error has no message. */
    notCreated: string
  }
}

/**
 * Places an order that the customer pays by bank transfer. Only one order can wait for its transfer, so the app asks
 * before it replaces that one. Only one attempt runs at a time, from the tap to the response.
 */
export function usePlaceOrder({ texts, ...rivals }: PlaceOrderProps) {
  const { isInFront, ...navigation } = useScreenNavigation()
  const refreshMoney = useRefreshMoney()
  const refreshWallets = useRefreshWallets()
  const running = useRef<Attempt | null>(null)
  const [isBusy, setIsBusy] = useState(false)
  const [placedId, setPlacedId] = useState<string>()
  const sheet = useShownMessage()
  const whenInFront = useWhenInFront()

  const replacePrompt = useReplaceOrderPrompt({
    ...rivals,
    placedId,
    texts: {
      message: 'Replace previous order?',
      subMessage: 'You can only have one pending order at a time',
    },
    onCancel: () =>
      navigation.run(() => {
        goBack()
        goBack()
      }),
    onListError: error => {
      if (isInFront() && !isOccupied()) showError(error)
    },
  })

  const isOccupied = () => running.current !== null || sheet.isOpen() || replacePrompt.isOpen()

  function end() {
    running.current = null
    setIsBusy(false)
    // Also after a failure: the order may exist although its response was lost, and must not be replaced without a
    // prompt.
    refreshMoney()
  }

  /**
   * Shows a message and then continues, but only on this screen: on another one, the next step would lead nowhere. A
   * customer who has followed a link sees the message on the return.
   */
  const showOnThisScreen = (message: MessageRequest, goOn: () => void) =>
    whenInFront(() =>
      sheet.watch(() => showThen(message, () => (isInFront() ? goOn() : showOnThisScreen(message, goOn)))),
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
      showOnThisScreen(message, () => attempt?.onPlaced(order))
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
      showOnThisScreen(message, goBack)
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
    placeOrder: (attempt: Attempt) => replacePrompt.placeOrAsk(() => place(attempt)),
    isBusy: isBusy || replacePrompt.isPressed,
    /** An order is in flight, or the customer sees its prompt or its result. No other message may replace them. */
    isOccupied,
  }
}
