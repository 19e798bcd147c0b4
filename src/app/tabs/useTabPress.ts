import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useEffect, useEffectEvent, useState } from 'react'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { useCardsTabTarget } from '@/features/cards/cardsTabTarget'
import { isCardStatusLoaded, useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { isKycLoaded, useKycStore } from '@/features/customer/identity/kycStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES, type RouteName } from '@/services/navigation/routes'

interface Tab {
  key: string
  name: string
}

/** Returns the function that handles a press on a tab. */
export function useTabPress({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const setZorviWalletModeOn = useHomeStore.use.setZorviWalletModeOn()
  const targetOf = useCardsTabTarget()
  const { data: cards, isSuccess } = useUserCardsApi()

  function openTab({ key, name }: Tab) {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (!event.defaultPrevented) navigate(name as RouteName)
  }

  /**
   * The KYC record and the card status decide where the Cards tab leads. One of them is enough to know that the user
   * can't have a card.
   */
  const isTargetDecided = () =>
    targetOf(false).name === ROUTES.FEATURE_RESTRICTION ||
    (isKycLoaded(useKycStore.getState()) && isCardStatusLoaded(useCardOnboardingStore.getState()))

  function openCards(tab: Tab) {
    // If the cards have not loaded yet, the tab opens. Should the list turn out to be empty, the tab opens the next
    // step.
    const { name, params } = targetOf(isSuccess && cards.length === 0)
    if (name === ROUTES.Cards) openTab(tab)
    else navigate(name, params)
  }

  // The tab to open as soon as the user's state has loaded. It is not stored yet after the first login on a device.
  const [pendingTab, setPendingTab] = useState<Tab>()
  const openPendingTab = useEffectEvent((tab: Tab) => {
    setPendingTab(undefined)
    if (!navigation.isFocused()) return
    // If loading has failed, `openCards` would treat a user who has a card like a new one.
    if (!isTargetDecided() && cards.length > 0) openTab(tab)
    else openCards(tab)
  })
  useEffect(() => {
    if (!pendingTab) return
    let isCurrent = true
    const { fetchCardOnboardingStatus } = useCardOnboardingStore.getState()
    const { fetchKycInfo } = useKycStore.getState()
    // A second press waits for the requests of the first one. New requests would only make the user wait longer.
    const requests = [
      fetchCardOnboardingStatus({ joinsInFlight: true }),
      fetchKycInfo({ joinsInFlight: true }),
    ]
    void Promise.all(requests).then(() => isCurrent && openPendingTab(pendingTab))
    return () => {
      isCurrent = false
    }
  }, [pendingTab])

  return function onTabPress(tab: Tab) {
    setPendingTab(undefined)
    if (state.routes[state.index]?.key === tab.key) return
    if (tab.name === ROUTES.ZORVI_WALLET) setZorviWalletModeOn(true)
    if (tab.name === ROUTES.LINKED_WALLET) setZorviWalletModeOn(false)
    if (tab.name !== ROUTES.Cards) openTab(tab)
    else if (isTargetDecided()) openCards(tab)
    else setPendingTab(tab)
  }
}
