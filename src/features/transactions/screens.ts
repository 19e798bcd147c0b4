import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { TransactionGroup } from './transactionModel'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    /** The whole record, as whoever opens the details holds it. */
    TRANSACTION_DETAILS: TransactionGroup
  }
}

export const transactionScreens: ScreenTable = {
  [ROUTES.Transfers]: () => import('./screens/TransfersList').then(module => module.TransfersList),
}
