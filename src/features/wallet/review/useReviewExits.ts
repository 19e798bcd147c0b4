import { useEffect, useRef } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { RouteStep } from '@/services/navigation/routeParams'
import { popUntil, popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { useBackHandler } from '@/services/navigation/useBackHandler'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

interface ReviewState {
  /** A payment is built, or on its way out. */
  isBusy: boolean
  /** Ends a payment that is not signed yet, and tells whether it was one. */
  endBuild: () => boolean
  /** It may have gone. */
  isUncertain: boolean
  /** It has gone. */
  transaction: TransactionGroup | null
  /** The pages that then open over the home, the last one in front. */
  pagesAfter: (sent: TransactionGroup) => RouteStep[]
  afterwards?: () => unknown
}

/** Where the way out of a review leads, by what has become of the money. */
export function useReviewExits({
  isBusy,
  isUncertain,
  transaction,
  endBuild,
  pagesAfter,
  afterwards,
}: ReviewState) {
  /** The way out is taken once, and not for somebody who is no longer here. */
  const canLeave = useRef(true)
  useEffect(() => {
    canLeave.current = true
    return () => void (canLeave.current = false)
  }, [])

  function leave(go: () => unknown) {
    if (!canLeave.current) return
    canLeave.current = false
    go()
  }

  const moves = useScreenNavigation()
  const isOver = useRef(false)

  function openDetails(sent: TransactionGroup) {
    isOver.current = true
    moves.run(() =>
      leave(() => {
        popUntilAndNavigateTo({ initialRouteName: ROUTES.Main, navigateToRoutes: pagesAfter(sent) })
        afterwards?.()
      }),
    )
  }

  // Whoever had gone on to another screen by then never comes back to a review that is paid.
  useOnFocus(() => {
    if (isOver.current && transaction) openDetails(transaction)
  })

  useBackHandler(isBusy || isUncertain || transaction !== null, () => {
    // Already on the way out, which can look like a step back.
    if (!canLeave.current) return false
    if (transaction) openDetails(transaction)
    else if (!isBusy) leave(() => popUntil({ targetRouteName: ROUTES.Main }))
    // Money is on its way out: nobody leaves before it is known what became of it.
    else return !endBuild()
    return true
  })

  return { openDetails }
}
