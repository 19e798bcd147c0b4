import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useEffect, useEffectEvent, useState } from 'react'
import { useCardOnboardingStore } from '@/features/cards/cardOnboardingStore'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { useHomeStore } from '@/features/home/homeStore'
import { useKycStore } from '@/features/kyc/kycStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { navigate } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES, type RouteName } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { cardsTabTarget } from './cardsTabTarget'

interface Tab {
  key: string
  name: string
}

/** How far the customer is on the way to a card. */
const isStandingKnown = () => useCardOnboardingStore.getState().isFetched && useKycStore.getState().isFetched

/** What a press on a tab does. */
export function useTabPress({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const setZorviWalletModeOn = useHomeStore.use.setZorviWalletModeOn()
  const kyc = useKycStore.use.userKycInfo()
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  const { isCardFeatureAllowed } = useKycGuard()
  // The home below has asked for them.
  const { data: cards, isSuccess } = useUserCardsApi({ enabled: false })

  function openTab({ key, name }: Tab) {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (!event.defaultPrevented) navigate(name as RouteName)
  }

  function openCards(tab: Tab) {
    const hasSeenStories = Boolean(secureStorage.get(LOCAL_STORAGE_KEYS.insecure.cardsStoriesViewed))
    const hasNoCard = isSuccess && cards.length === 0
    const target = cardsTabTarget({ isCardFeatureAllowed, kyc, cardStatus, hasSeenStories, hasNoCard })
    if (target.route !== ROUTES.Cards) return navigate(target.route, target.params)
    if (!isSuccess) setTabBefore(state.routes[state.index]?.name as RouteName)
    openTab(tab)
  }

  // The cards were opened before their list was there. Should it be empty, the press leads on as it would have.
  const [tabBefore, setTabBefore] = useState<RouteName>()
  const leadOn = useEffectEvent((origin: RouteName) => {
    setTabBefore(undefined)
    if (cards.length > 0) return
    lock.run({ kind: 'change' }, () => {
      if (navigationRef.getCurrentRoute()?.name !== ROUTES.Cards) return
      navigate(origin)
      navigate(ROUTES.ORDER_CARD)
    })
  })
  useEffect(() => {
    if (tabBefore && isSuccess) leadOn(tabBefore)
  }, [tabBefore, isSuccess])

  // Right after the first login on a device that has to be asked for.
  const [waitingTab, setWaitingTab] = useState<Tab>()
  const goOn = useEffectEvent((tab: Tab) => {
    setWaitingTab(undefined)
    if (navigation.isFocused()) openCards(tab)
  })
  useEffect(() => {
    if (!waitingTab) return
    let isAwaited = true
    const { fetchCardOnboardingStatus } = useCardOnboardingStore.getState()
    const { fetchKycInfo } = useKycStore.getState()
    void Promise.all([fetchCardOnboardingStatus(), fetchKycInfo()]).then(() => isAwaited && goOn(waitingTab))
    return () => {
      isAwaited = false
    }
  }, [waitingTab])

  return function onTabPress(tab: Tab) {
    setWaitingTab(undefined)
    if (state.routes[state.index]?.key === tab.key) return
    setTabBefore(undefined)
    if (tab.name === ROUTES.ZORVI_WALLET) setZorviWalletModeOn(true)
    if (tab.name === ROUTES.LINKED_WALLET) setZorviWalletModeOn(false)
    if (tab.name !== ROUTES.Cards) openTab(tab)
    else if (isStandingKnown()) openCards(tab)
    else setWaitingTab(tab)
  }
}
