import type { CardProduct } from '@/features/customer/cards/cardModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { DeliveryDetails } from './order/deliveryAddress'
import type { CardParams } from './withCard'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    PLASTIC_CARD_DELIVERY_ADDRESS: { cardInfo?: CardProduct }
    PLASTIC_CARD_REVIEW_ORDER: { cardInfo?: CardProduct; deliveryDetails?: DeliveryDetails }
    PHYSICAL_CARD_ACTIVATION: CardParams
    /** Callbacks like this one run after the customer has completed the provider's page and the screen has closed. */
    CHIP_ACTIVATION: CardParams & { onSuccessChipActivation?: () => unknown }
    SET_STATIC_PASSWORD: CardParams & { onSuccessSetPassword?: () => unknown }
    CARD_SETTINGS: CardParams
    RESET_CARD_PIN: CardParams & { onSuccessResetCardPin?: () => unknown }
  }
}

export const cardScreens: ScreenTable = {
  [ROUTES.CARDS_LIST]: () => import('./list/CardsList').then(module => module.CardsList),
  [ROUTES.CARD_STORIES]: () => import('./stories/CardStories').then(module => module.CardStories),
  [ROUTES.CARD_OS_WALLET_GUIDE]: () =>
    import('./os-wallet/CardOsWalletGuide').then(module => module.CardOsWalletGuide),
  [ROUTES.ORDER_CARD]: () => import('./order/OrderCard').then(module => module.OrderCard),
  [ROUTES.PLASTIC_CARD_DELIVERY_ADDRESS]: () =>
    import('./order/PlasticCardDeliveryAddress').then(module => module.PlasticCardDeliveryAddress),
  [ROUTES.PLASTIC_CARD_REVIEW_ORDER]: () =>
    import('./order/PlasticCardReviewOrder').then(module => module.PlasticCardReviewOrder),
  [ROUTES.SYNC_IN_PERSON_CARD]: () =>
    import('./order/SyncInPersonCard').then(module => module.SyncInPersonCard),
  [ROUTES.PHYSICAL_CARD_ACTIVATION]: () =>
    import('./activation/PhysicalCardActivation').then(module => module.PhysicalCardActivation),
  [ROUTES.PHYSICAL_CARD_ACTIVATION_CHIP]: () =>
    import('./activation/PhysicalCardActivationChip').then(module => module.PhysicalCardActivationChip),
  [ROUTES.CHIP_ACTIVATION]: () => import('./activation/ChipActivation').then(module => module.ChipActivation),
  [ROUTES.SET_STATIC_PASSWORD]: () =>
    import('./activation/SetStaticPassword').then(module => module.SetStaticPassword),
  [ROUTES.CARD_SETTINGS]: () => import('./settings/CardSettings').then(module => module.CardSettings),
  [ROUTES.RESET_CARD_PIN]: () => import('./settings/ResetCardPin').then(module => module.ResetCardPin),
  [ROUTES.MAGIC_WALLET_CASHBACK]: () =>
    import('./cashback/MagicWalletCashback').then(module => module.MagicWalletCashback),
  [ROUTES.MAGIC_WALLET_CASHBACK_TRANSACTIONS]: () =>
    import('./cashback/MagicWalletCashbackTransactions').then(
      module => module.MagicWalletCashbackTransactions,
    ),
}
