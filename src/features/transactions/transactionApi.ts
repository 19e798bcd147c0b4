import { payload, type Envelope } from '@/services/api/envelope'
import { pathSegment } from '@/services/api/pathSegment'
import { zorviApi } from '@/services/api/zorviApi'
import type { TransactionGroup } from './transactionModel'

/** The id may come from a link. */
export const getTransactionDetails = async (id: string) =>
  zorviApi()
    .get<Envelope<TransactionGroup | undefined>>(`transaction/by/group/${pathSegment(id)}`)
    .then(payload)
