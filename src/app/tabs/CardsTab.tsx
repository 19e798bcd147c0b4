import { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { ROUTES } from '@/services/navigation/routes'
import { loadable } from '../navigators/loadable'
import { screenComponent } from '../navigators/screenComponent'
import { ScreenLoading } from '../navigators/ScreenLoading'

const CardsList = screenComponent(ROUTES.CARDS_LIST)
const CardsWaitlist = loadable(
  () => import('@/features/rewards/waitlist/CardsWaitlist').then(module => module.CardsWaitlist),
  ScreenLoading,
)

/** The user's cards, or the waitlist if the user can't have a card yet. */
export function CardsTab() {
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  const { isCardFeatureAllowed } = useKycGuard()

  const mustWait = cardStatus === CARD_ONBOARDING_STATUS.NOT_STARTED || !isCardFeatureAllowed
  return mustWait ? <CardsWaitlist /> : <CardsList />
}
