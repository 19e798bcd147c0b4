import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { StepsAssets } from './bank-transfer-steps/useComparison'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    BankTransferSteps: {
      selectedAssets?: StepsAssets
      /** Fiat of a purchase, crypto of a sale. */
      amountPaid?: number
      isSellFlow?: boolean
    }
  }
}

export const buyScreens: ScreenTable = {
  [ROUTES.BankTransferSteps]: () =>
    import('./bank-transfer-steps/BankTransferSteps').then(module => module.BankTransferSteps),
}
