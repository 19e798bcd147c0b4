import type { CardProduct } from '@/features/customer/cards/cardModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { DeliveryDetails } from './deliveryAddress'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    PLASTIC_CARD_DELIVERY_ADDRESS: { cardInfo?: CardProduct }
    PLASTIC_CARD_REVIEW_ORDER: { cardInfo?: CardProduct; deliveryDetails?: DeliveryDetails }
  }
}

export const cardOrderScreens: ScreenTable = {
  [ROUTES.ORDER_CARD]: () => import('./OrderCard').then(module => module.OrderCard),
  [ROUTES.PLASTIC_CARD_DELIVERY_ADDRESS]: () =>
    import('./PlasticCardDeliveryAddress').then(module => module.PlasticCardDeliveryAddress),
  [ROUTES.PLASTIC_CARD_REVIEW_ORDER]: () =>
    import('./PlasticCardReviewOrder').then(module => module.PlasticCardReviewOrder),
  [ROUTES.SYNC_IN_PERSON_CARD]: () => import('./SyncInPersonCard').then(module => module.SyncInPersonCard),
}
