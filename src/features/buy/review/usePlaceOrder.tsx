import { useRef, useState } from 'react'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import type { ApiError } from '@/services/api/apiError'
import { useBottomSheetModal, type MessageRequest } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { goBack } from '@/services/navigation/navigate'
import { useBackPresses } from '@/services/navigation/useBackPresses'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { lock } from '@/services/session/lock'
import { AnimatedButton } from '@/ui/animated/AnimatedButton'
import { Button } from '@/ui/primitives/Button'
import { usePlaceBuyCryptoApi, type BuyOrder } from '../rampApi'

/** What a press has asked for. The price that came with it counts, whatever has been answered since. */
interface Attempt {
  /** Nothing when the order would lead nowhere. */
  order: BuyOrder | undefined
  /** Where the money goes is told once "Order created" is closed. */
  onPlaced: (order: TransactionGroup) => void
}

interface PlaceOrderProps {
  /** The wallet that gets what is bought; among its orders is the one that still waits. */
  walletId?: string
  /** Which of its waiting transactions take part. Without it all of them do. */
  isRival?: (group: TransactionGroup) => boolean
  /** A press waits until it is known whether another order waits. */
  waitsForList?: boolean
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
export function usePlaceOrder({ walletId, isRival = () => true, waitsForList, texts }: PlaceOrderProps) {
  const { isInFront, ...moves } = useScreenMoves()
  const refreshMoney = useRefreshMoney()
  const running = useRef<Attempt | null>(null)
  const [isBusy, setIsBusy] = useState(false)
  /** Pressed while it is not known yet whether another order waits. */
  const [pressed, setPressed] = useState<Attempt | null>(null)
  /** It waits at once, whatever the list still says. */
  const [placedId, setPlacedId] = useState<string>()
  const sheet = useOwnSheet()

  const { data: groups, isFetching } = useTransactionGroupsApi({
    filters: { walletId },
    enabled: !!walletId,
    onSuccessHandler: ({ pages }) => {
      if (pressed) decide(pressed, pages.flat())
    },
    onErrorHandler: error => {
      if (isInFront() && !isOccupied()) showError(error)
      if (pressed) decide(pressed, groups)
    },
  })

  const isOccupied = () => running.current !== null || sheet.isOpen()

  function isAnyWaiting(known: (TransactionGroup | null)[]) {
    const isPlacedKnown = known.some(group => group?.id === placedId)
    return (
      (!!placedId && !isPlacedKnown) ||
      known.some(group => group?.transactionStepsStatus === 'WAITING' && isRival(group))
    )
  }

  function end() {
    running.current = null
    setIsBusy(false)
    // Also after a failure: an order whose answer was lost may wait now, and must not be replaced unasked.
    refreshMoney()
  }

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
      sheet.watch(() => showThen(message, () => attempt?.onPlaced(order)))
    },
    onErrorHandler(error: ApiError) {
      end()
      const message = {
        type: 'error',
        message: 'Failed to create order',
        subMessage: error.message || texts.notCreated,
        ctaButton: <Button type="primary" size="s-m" buttonText="Try again" />,
      }
      sheet.watch(() => showThen(message, moves.goBack))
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

  const goBackTwo = () =>
    moves.run(() => {
      goBack()
      goBack()
    })

  function askToReplace(attempt: Attempt) {
    const confirm = () => place(attempt)
    const question: MessageRequest = {
      type: 'confirmation',
      message: 'Replace previous order?',
      subMessage: 'You can only have one pending order at a time',
      confirmationButtons: [
        <Button key="cancel" type="secondary" size="x-small" buttonText="Cancel" onPress={goBackTwo} />,
        <AnimatedButton key="confirm" buttonText="Confirm" onPress={confirm} />,
      ],
      onDismissAction: confirm,
      onBackdropPress: goBackTwo,
    }
    sheet.watch(() => useBottomSheetModal.getState().showModalWithMessage(question))
  }

  function decide(attempt: Attempt, known: (TransactionGroup | null)[]) {
    setPressed(null)
    // The list can arrive when the customer has gone on to another screen: nothing is asked or ordered there.
    moves.run(() => {
      if (isAnyWaiting(known)) askToReplace(attempt)
      else void place(attempt)
    })
  }

  useBackPresses(isBusy, () => true)

  return {
    placeOrder(attempt: Attempt) {
      if (isFetching && waitsForList) setPressed(attempt)
      else decide(attempt, groups)
    },
    isBusy: isBusy || !!pressed,
    /** An order runs, or the customer has its question or its result before them: nothing else may take their place. */
    isOccupied,
  }
}

/** Knows whether the message shown last by this screen is still open. */
function useOwnSheet() {
  const shown = useRef<unknown>(null)
  const current = () => useBottomSheetModal.getState().isVisibleWithContent
  return {
    watch(show: () => void) {
      show()
      shown.current = current()
    },
    isOpen: () => !!shown.current && shown.current === current(),
  }
}
