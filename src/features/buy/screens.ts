import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { StepsAssets } from './bank-transfer-steps/useComparison'
import type { ComparedAssets } from './comparison/comparedQuotes'
import type { RampQuote, RampQuoteRequest } from './rampApi'

interface PriceComparisonParams {
  selectedAssets?: ComparedAssets
  currentQuote?: readonly RampQuote[]
  payload?: RampQuoteRequest
  flow?: 'buy' | 'sell'
}

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    PriceComparison: PriceComparisonParams
    BankTransferSteps: {
      selectedAssets?: StepsAssets
      /** Fiat of a purchase, crypto of a sale. */
      amountPaid?: number
      isSellFlow?: boolean
    }
  }
}

export const buyScreens: ScreenTable = {
  [ROUTES.PriceComparison]: () =>
    import('./comparison/PriceComparison').then(module => module.PriceComparison),
  [ROUTES.BankTransferSteps]: () =>
    import('./bank-transfer-steps/BankTransferSteps').then(module => module.BankTransferSteps),
}
