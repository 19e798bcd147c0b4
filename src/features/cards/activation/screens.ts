import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { CardParams } from '../withCard'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    PHYSICAL_CARD_ACTIVATION: CardParams
    /** Each runs when the provider's page has done its work and the screen has closed. */
    CHIP_ACTIVATION: CardParams & { onSuccessChipActivation?: () => unknown }
    SET_STATIC_PASSWORD: CardParams & { onSuccessSetPassword?: () => unknown }
  }
}

export const cardActivationScreens: ScreenTable = {
  [ROUTES.PHYSICAL_CARD_ACTIVATION]: () =>
    import('./PhysicalCardActivation').then(module => module.PhysicalCardActivation),
  [ROUTES.PHYSICAL_CARD_ACTIVATION_CHIP]: () =>
    import('./PhysicalCardActivationChip').then(module => module.PhysicalCardActivationChip),
  [ROUTES.CHIP_ACTIVATION]: () => import('./ChipActivation').then(module => module.ChipActivation),
  [ROUTES.SET_STATIC_PASSWORD]: () => import('./SetStaticPassword').then(module => module.SetStaticPassword),
}
