import { createQueryUnit } from './createQueryUnit'
import type { QueryName } from './queryNames'

/**
 * Makes the hook for a price. A price is never cached, and a failed request is not retried. A request without a
 * response is sent again after some seconds.
 *
 * To keep a price on the screen current, use `useLiveQuote` or `createExpiringQuote` of `features/buy/`.
 */
export const createPriceUnit = <Price, Params>(
  name: QueryName,
  request: (params: Params) => Promise<Price>,
) => createQueryUnit(name, request, { staleTime: 0, gcTime: 0, retry: false, retriesWhenSlow: true })
