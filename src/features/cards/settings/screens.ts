import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { CardParams } from '../withCard'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    CARD_SETTINGS: CardParams
    /** The action runs when the provider's page has done its work and the screen has closed. */
    RESET_CARD_PIN: CardParams & { onSuccessResetCardPin?: () => unknown }
  }
}

export const cardSettingsScreens: ScreenTable = {
  [ROUTES.CARD_SETTINGS]: () => import('./CardSettings').then(module => module.CardSettings),
  [ROUTES.RESET_CARD_PIN]: () => import('./ResetCardPin').then(module => module.ResetCardPin),
}
