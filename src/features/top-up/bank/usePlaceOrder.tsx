import { useRef, useState } from 'react'
import { usePlaceBuyCryptoApi, type BuyOrder } from '@/features/buy/rampApi'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import type { ApiError } from '@/services/api/apiError'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { goBack } from '@/services/navigation/navigate'
import { useBackPresses } from '@/services/navigation/useBackPresses'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { lock } from '@/services/session/lock'
import { AnimatedButton } from '@/ui/animated/AnimatedButton'
import { Button } from '@/ui/primitives/Button'

const NOT_CREATED = "We couldn't complete your order\n           creation request"

interface PlaceOrderProps {
  isTopUp: boolean
  /** The wallet that gets what is bought; among its orders is the one that still waits. */
  walletId?: string
  /** Nothing when the order would lead nowhere. */
  orderOf: () => BuyOrder | undefined
  onPlaced: (order: TransactionGroup) => void
}

/**
 * Places an order that the customer pays by bank transfer. Only one can wait for its transfer, so whoever has one is
 * asked before it is replaced. One attempt runs at a time, from the press to the answer.
 */
export function usePlaceOrder({ isTopUp, walletId, orderOf, onPlaced }: PlaceOrderProps) {
  const { isInFront, ...moves } = useScreenMoves()
  const refreshMoney = useRefreshMoney()
  const isRunning = useRef(false)
  const [isBusy, setIsBusy] = useState(false)
  /** Pressed while it is not known yet whether another order waits. */
  const [isPressed, setIsPressed] = useState(false)
  /** It waits at once, whatever the list still says. */
  const [hasPlaced, setHasPlaced] = useState(false)

  const { data: groups, isFetching } = useTransactionGroupsApi({
    filters: { walletId },
    enabled: !!walletId,
    onSuccessHandler: ({ pages }) => {
      if (isPressed) decide(pages.flat())
    },
    onErrorHandler: error => {
      showError(error)
      if (isPressed) decide(groups)
    },
  })
  const waits = (group: TransactionGroup | null) =>
    group?.transactionStepsStatus === 'WAITING' &&
    (!isTopUp || group.transactionGroupType === 'MAGIC_BANK_ON_RAMP')

  function end() {
    isRunning.current = false
    setIsBusy(false)
    // Also after a failure: an order whose answer was lost may wait now, and must not be replaced unasked.
    refreshMoney()
  }

  function onFailed(error: ApiError) {
    end()
    const message = {
      type: 'error',
      message: 'Failed to create order',
      subMessage: error.message || NOT_CREATED,
      ctaButton: <Button type="primary" size="s-m" buttonText="Try again" />,
    }
    showThen(message, moves.goBack)
  }

  const { placeBuyCrypto } = usePlaceBuyCryptoApi({
    onSuccessHandler(order) {
      end()
      setHasPlaced(true)
      onPlaced(order)
    },
    onErrorHandler: onFailed,
  })

  async function place() {
    if (isRunning.current) return
    isRunning.current = true
    await lock.pinEntered()
    const order = isInFront() ? orderOf() : undefined
    if (!order) {
      isRunning.current = false
      if (isInFront()) showError(undefined)
      return
    }
    setIsBusy(true)
    placeBuyCrypto(order)
  }

  const goBackTwo = () =>
    moves.run(() => {
      goBack()
      goBack()
    })

  const askToReplace = () =>
    useBottomSheetModal.getState().showModalWithMessage({
      type: 'confirmation',
      message: 'Replace previous order?',
      subMessage: 'You can only have one pending order at a time',
      confirmationButtons: [
        <Button key="cancel" type="secondary" size="x-small" buttonText="Cancel" onPress={goBackTwo} />,
        <AnimatedButton key="confirm" buttonText="Confirm" onPress={place} />,
      ],
      onDismissAction: place,
      onBackdropPress: goBackTwo,
    })

  function decide(known: (TransactionGroup | null)[]) {
    setIsPressed(false)
    // The list can arrive when the customer has gone on to another screen: nothing is asked or ordered there.
    moves.run(() => {
      if (hasPlaced || known.some(waits)) askToReplace()
      else void place()
    })
  }

  useBackPresses(isBusy, () => true)

  return {
    placeOrder: () => (isFetching ? setIsPressed(true) : decide(groups)),
    isBusy: isBusy || isPressed,
  }
}
