import { useState } from 'react'
import type { LayoutRouteParams } from '@/services/navigation/routeParams'

/**
 * Returns the parameters with which the previous steps last opened the review, or `null` if only a link has opened it:
 * a link passes its route name, or nothing. A flow that the customer starts above an open review can open it again.
 * That is another payment, with a new `id`.
 */
export function useReviewOpening<Params extends LayoutRouteParams>(
  params: Params,
  hasRecords: (params: Params) => boolean,
) {
  const [opening, setOpening] = useState({ id: 0, params })
  const isGiven = (given: Params) => !given.routeName && hasRecords(given)
  if (params !== opening.params && isGiven(params)) setOpening({ id: opening.id + 1, params })
  return isGiven(opening.params) ? opening : null
}
