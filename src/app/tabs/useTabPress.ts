import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useCardOnboardingStore } from '@/features/cards/cardOnboardingStore'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { useHomeStore } from '@/features/home/homeStore'
import { useKycStore } from '@/features/kyc/kycStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES, type RouteName } from '@/services/navigation/routes'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { cardsTabTarget } from './cardsTabTarget'

/** What a press on a tab does. */
export function useTabPress({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const setZorviWalletModeOn = useHomeStore.use.setZorviWalletModeOn()
  const kyc = useKycStore.use.userKycInfo()
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  const { isCardFeatureAllowed } = useKycGuard()
  // The home below has asked for them.
  const { data: cards, isSuccess } = useUserCardsApi({ enabled: false })

  function openTab({ key, name }: { key: string; name: string }) {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (!event.defaultPrevented) navigate(name as RouteName)
  }

  return function onTabPress(tab: { key: string; name: string }) {
    if (state.routes[state.index]?.key === tab.key) return
    if (tab.name === ROUTES.ZORVI_WALLET) setZorviWalletModeOn(true)
    if (tab.name === ROUTES.LINKED_WALLET) setZorviWalletModeOn(false)
    if (tab.name !== ROUTES.Cards) return openTab(tab)

    const hasSeenStories = Boolean(secureStorage.get(LOCAL_STORAGE_KEYS.insecure.cardsStoriesViewed))
    const hasNoCard = isSuccess && cards.length === 0
    const target = cardsTabTarget({ isCardFeatureAllowed, kyc, cardStatus, hasSeenStories, hasNoCard })
    if (target.route === ROUTES.Cards) openTab(tab)
    else navigate(target.route, target.params)
  }
}
