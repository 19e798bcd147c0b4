import { useState } from 'react'
import type { LayoutRouteParams } from '@/services/navigation/routeParams'

/**
 * The last opening of a review by the steps before it, or nothing when only a link has opened it: a link names its
 * route, or nothing. An open review can be opened again, from a flow that was begun above it: that is another
 * payment, with an `id` of its own.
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
