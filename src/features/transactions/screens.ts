import type { TransactionGroup } from './transactionModel'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    /** The whole record, as whoever opens the details holds it. */
    TRANSACTION_DETAILS: TransactionGroup
  }
}
