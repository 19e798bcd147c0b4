/*
 * Gathers what a waiting list's page shows and does. On focus it checks which products the
 * customer waits for, and the general counter follows that check. If this product is among them,
 * the customer's own position is requested too. Joining the queue, or pressing the button when
 * already in it, leads to `EarlyAccess` with the content and the position as parameters.
 */
import { useEffect, useEffectEvent } from 'react'
import { settings } from '@/platform/settings'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calculateNextDraw } from './drawCalendar'
import {
  useProductsProgressApi,
  useSubscribedProductsAndCounterApi,
  useSubscribeToProductApi,
} from './waitlistApi'
import { waitlistOf } from './waitlistData'
import { WaitListFlowsEnum } from './waitlistFlows'

export const storedEmail = () => secureStorage.get(LOCAL_STORAGE_KEYS.secure.user_email)

const openInAppUrl = () => void handleOpenLinks(settings.WEBSITE_ADDRESS)

/** Call it only with a flow that has a waiting list, or where the route's parameters have one. */
export function useWaitlist({ whichFlow }: { whichFlow?: WaitListFlowsEnum }) {
  const params = useRouteParams<'Waitlist'>()
  const data = waitlistOf(whichFlow ?? params.flow)!
  const { title, description, backgroundImage, image, subTitle, list, productId } = data
  const email = storedEmail()
  const { navigate: moveTo } = useScreenNavigation()
  const {
    data: subscribedProductsAndCounter,
    subscriberPosition,
    isLoading,
    getSubscribedProductsAndCounter,
    getSubscriberPosition,
  } = useSubscribedProductsAndCounterApi()
  // The next page reads this progress from the cache.
  useProductsProgressApi()

  // The list of products is empty while a check is pending, so this turns false and then true
  // again when the page regains focus. That change makes the effect below request the position
  // anew.
  const isSubscribed = subscribedProductsAndCounter.products.includes(productId)
  useOnFocus(() => getSubscribedProductsAndCounter({ email, productId }))
  // The effect event keeps `email` and `productId` out of the dependencies, so only a change of
  // `isSubscribed` sends the request.
  const requestPosition = useEffectEvent(() => getSubscriberPosition({ email, productId }))
  useEffect(() => {
    if (isSubscribed) requestPosition()
  }, [isSubscribed])

  // The parameters of `EarlyAccess`. The counter is 0 as long as the position is unknown, and that
  // page then requests a number itself.
  const place = {
    headerTitle: title,
    description,
    backgroundImage,
    image,
    subTitle,
    productId,
    counter: subscriberPosition,
    leftButtonProps: namedBackButton,
    rightButtonProps: {
      text: 'Explore the app',
      rightIcon: buttonIcon('arrow-right'),
      // Only a placeholder: `EarlyAccess` puts its own handler here. The object itself must be
      // there, because that page checks for it.
      onPress: () => undefined,
    },
  }
  const subscription = useSubscribeToProductApi({
    onSuccessHandler: () => moveTo(ROUTES.EarlyAccess, place),
    onErrorHandler: showError,
  })
  const showBar = subscription.isLoading || isLoading
  // Being subscribed is not enough for the label "Your place is reserved"; the position must have
  // arrived as well.
  const isPlaceKnown = isSubscribed && subscriberPosition !== 0

  const rightButtonProps: PageLayoutButtonProps = {
    text: isPlaceKnown ? 'Your place is reserved' : 'Get early access',
    rightIcon: buttonIcon(isPlaceKnown ? 'check' : 'rocket'),
    isLoading: showBar,
    onPress: () =>
      isSubscribed && subscribedProductsAndCounter.counter !== 0
        ? navigate(ROUTES.EarlyAccess, place)
        : subscription.subscribeToProduct({ email, productId }),
  }
  // Cards are shown inside a tab, so the result leaves out both buttons for them. Spreading
  // `false` adds nothing.
  const isCard = data.flow === WaitListFlowsEnum.CARDS

  return {
    headerTitle: title,
    description,
    image,
    subTitle,
    list,
    openInAppUrl,
    isCard,
    ...(!isCard && { leftButtonProps: namedBackButton, rightButtonProps }),
    counter: subscribedProductsAndCounter.counter,
    showBar,
    nextDraw: calculateNextDraw(),
  }
}
