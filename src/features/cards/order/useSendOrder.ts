import { useRef, useState } from 'react'
import { v4 } from 'uuid'
import type { IssueCardRequest } from '@/features/customer/cards/cardModel'
import { hasNoResponse } from '@/services/api/apiError'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useBackHandler } from '@/services/navigation/useBackHandler'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { useIssueCardApi } from '../cardsApi'
import { useOrderCardStore } from './orderCardStore'

function toCards() {
  useOrderCardStore.setState({ isCardAwaited: true })
  navigate(ROUTES.Cards)
}

interface SendOrderOptions {
  message: string
  subMessage: string
  onOrdered?: () => void
}

/**
 * Orders a card, once whatever the network does. An order whose answer was lost may have been taken: from then on
 * this very order is sent again, which makes no second card, and the way back leads to the cards, where the
 * customer sees what came of it.
 */
export function useSendOrder({ onOrdered, ...success }: SendOrderOptions) {
  const moves = useScreenNavigation()
  const invalidate = useInvalidateQueries()
  const isRunning = useRef(false)
  const lastOrder = useRef<IssueCardRequest>(undefined)
  const [isUncertain, setIsUncertain] = useState(false)
  const isOver = useRef(false)

  function leave() {
    isOver.current = true
    moves.run(toCards)
  }

  // Whoever had gone on to another screen by then would order a second card here.
  useOnFocus(() => {
    if (isOver.current) leave()
  })

  const { issueCard, isLoading } = useIssueCardApi({
    onSuccessHandler() {
      isRunning.current = false
      onOrdered?.()
      showThen({ type: 'success', ...success }, () => {
        invalidate('userCards')
        leave()
      })
    },
    onErrorHandler(error) {
      isRunning.current = false
      if (hasNoResponse(error)) {
        setIsUncertain(true)
        invalidate('userCards')
      }
      showError(error)
    },
  })

  useBackHandler(isLoading || isUncertain, () => {
    // Whoever left now could order once more before the answer is there.
    if (!isLoading) toCards()
    return true
  })

  return {
    isOrdering: isLoading,
    sendOrder(details: Omit<IssueCardRequest, 'requestId'>) {
      if (isRunning.current) return
      isRunning.current = true
      if (!isUncertain) lastOrder.current = { ...details, requestId: v4() }
      issueCard(lastOrder.current!)
    },
  }
}
