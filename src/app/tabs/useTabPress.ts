import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useEffect, useEffectEvent, useState } from 'react'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { useCardsTabTarget } from '@/features/cards/cardsTabTarget'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES, type RouteName } from '@/services/navigation/routes'

interface Tab {
  key: string
  name: string
}

/** How far the customer is on the way to a card. */
const isStandingKnown = () => useCardOnboardingStore.getState().isFetched && useKycStore.getState().isFetched

/** What a press on a tab does. */
export function useTabPress({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const setZorviWalletModeOn = useHomeStore.use.setZorviWalletModeOn()
  const targetOf = useCardsTabTarget()
  // The home below has asked for them.
  const { data: cards, isSuccess } = useUserCardsApi({ enabled: false })

  function openTab({ key, name }: Tab) {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (!event.defaultPrevented) navigate(name as RouteName)
  }

  function openCards(tab: Tab) {
    // Should the list be empty that is still awaited, the page leads on by itself.
    const { name, params } = targetOf(isSuccess && cards.length === 0)
    if (name === ROUTES.Cards) openTab(tab)
    else navigate(name, params)
  }

  // Right after the first login on a device that has to be asked for.
  const [waitingTab, setWaitingTab] = useState<Tab>()
  const goOn = useEffectEvent((tab: Tab) => {
    setWaitingTab(undefined)
    if (!navigation.isFocused()) return
    if (isStandingKnown()) openCards(tab)
    // Without an answer a card holder would pass for a newcomer.
    else if (cards.length > 0) openTab(tab)
    else showError(undefined)
  })
  useEffect(() => {
    if (!waitingTab) return
    let isAwaited = true
    const { fetchCardOnboardingStatus } = useCardOnboardingStore.getState()
    const { fetchKycInfo } = useKycStore.getState()
    // A second press joins the requests of the first: new ones would only begin the wait anew.
    const answers = [
      fetchCardOnboardingStatus({ joinsInFlight: true }),
      fetchKycInfo({ joinsInFlight: true }),
    ]
    void Promise.all(answers).then(() => isAwaited && goOn(waitingTab))
    return () => {
      isAwaited = false
    }
  }, [waitingTab])

  return function onTabPress(tab: Tab) {
    setWaitingTab(undefined)
    if (state.routes[state.index]?.key === tab.key) return
    if (tab.name === ROUTES.ZORVI_WALLET) setZorviWalletModeOn(true)
    if (tab.name === ROUTES.LINKED_WALLET) setZorviWalletModeOn(false)
    if (tab.name !== ROUTES.Cards) openTab(tab)
    else if (isStandingKnown()) openCards(tab)
    else setWaitingTab(tab)
  }
}
