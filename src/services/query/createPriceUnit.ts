import { createQueryUnit } from './createQueryUnit'
import type { QueryName } from './queryNames'

/** Makes the hook of a price. None is ever kept, and a refused one is not asked for again. */
export const createPriceUnit = <Price, Question>(
  name: QueryName,
  request: (question: Question) => Promise<Price>,
) => createQueryUnit(name, request, { staleTime: 0, gcTime: 0, retry: false, retriesWhenSlow: true })
