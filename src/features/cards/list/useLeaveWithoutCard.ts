import { useIsFocused, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { isKycLoaded, useKycStore } from '@/features/customer/identity/kycStore'
import { navigate, replace } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { useUserCardsApi } from '../cardsApi'
import { isCardStatusLoaded, useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useVerificationPolling } from '@/features/kyc/check/useVerificationPolling'
import { useCardsTabTarget } from '../cardsTabTarget'
import { useOrderCardStore } from '../order/orderCardStore'

/** Leaves the list if the customer has no card, and opens what a press on the Cards tab would open. */
export function useLeaveWithoutCard({
  data: cards,
  isSuccess,
  isFetching,
  areRetriesOver,
}: ReturnType<typeof useUserCardsApi>) {
  const isPage = useRoute().name === ROUTES.CARDS_LIST
  const navigation = useScreenNavigation()
  const targetOf = useCardsTabTarget()
  const isFocused = useIsFocused()
  const isKycStored = useKycStore(isKycLoaded)
  const isStatusLoaded = useCardOnboardingStore(isCardStatusLoaded) && isKycStored
  const isCardConfirmed = useOrderCardStore.use.confirmedCardTypes().length > 0
  const isCardPending = useOrderCardStore.use.isCardPending() && !areRetriesOver
  const hasNoCard = isSuccess && !isFetching && cards.length === 0
  const mustLeave = hasNoCard && isStatusLoaded && !isCardPending && !isCardConfirmed

  // If the home screen failed to load these states, no other code requests them again.
  useVerificationPolling(cards.length === 0 && !isStatusLoaded)

  const leave = useEffectEvent(() =>
    navigation.run(() => {
      useOrderCardStore.setState({ isCardPending: false })
      const { name, params } = targetOf(true)
      if (isPage) return replace(name, params)
      // Opens the home first. Otherwise the way back from the next screen would lead to this empty list again.
      useHomeStore.getState().setZorviWalletModeOn(true)
      navigate(ROUTES.ZORVI_WALLET)
      navigate(name, params)
    }),
  )
  useEffect(() => {
    if (mustLeave && isFocused) leave()
  }, [mustLeave, isFocused])
}
