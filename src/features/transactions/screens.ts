import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    /** The whole record, as the previous screen has it. The details page shows it until the first response arrives. */
    TRANSACTION_DETAILS: TransactionGroup
  }
}

export const transactionScreens: ScreenTable = {
  [ROUTES.Transfers]: () => import('./list/TransfersList').then(module => module.TransfersList),
}
