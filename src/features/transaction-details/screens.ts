import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const transactionDetailsScreens: ScreenTable = {
  [ROUTES.TRANSACTION_DETAILS]: () =>
    import('./TransactionDetails').then(module => module.TransactionDetails),
}
