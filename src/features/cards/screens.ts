import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import { cardActivationScreens } from './activation/screens'
import { cashbackScreens } from './cashback/screens'
import { cardOrderScreens } from './order/screens'
import { cardSettingsScreens } from './settings/screens'

export const cardScreens: ScreenTable = {
  ...cardOrderScreens,
  ...cardActivationScreens,
  ...cardSettingsScreens,
  ...cashbackScreens,
  [ROUTES.CARDS_LIST]: () => import('./list/CardsList').then(module => module.CardsList),
  [ROUTES.CARD_STORIES]: () => import('./stories/CardStories').then(module => module.CardStories),
  [ROUTES.CARD_OS_WALLET_GUIDE]: () =>
    import('./os-wallet/CardOsWalletGuide').then(module => module.CardOsWalletGuide),
}
