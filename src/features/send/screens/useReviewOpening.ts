import { useState } from 'react'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import type { ReviewParams } from '../transfer'

/** The steps before the review always name the account, if only as empty. A link names its route, or nothing. */
const hasTransfer = (params: ReviewParams) => params.accountCurrency !== undefined && !params.routeName

/**
 * The last opening of the review by the steps before it, or nothing when only a link has opened it. An open review
 * can be opened again, from a send that was begun above it: that is another transfer, with an `id` of its own.
 */
export function useReviewOpening() {
  const params = useRouteParams<'MAGIC_WALLET_WITHDRAW_REVIEW'>()
  const [opening, setOpening] = useState({ id: 0, params })
  if (params !== opening.params && hasTransfer(params)) setOpening({ id: opening.id + 1, params })
  return hasTransfer(opening.params) ? opening : null
}
