/*
 * Shows a customer's place in a waiting list, with a bar for the progress of the product's
 * roll-out. The route's parameters carry nearly all of the content, so they are checked before the
 * page is drawn. The place comes from the parameters if it is known there, and otherwise from a
 * request made when the page opens. The roll-out progress comes from a query that the waiting
 * list's page has already started.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { goHome } from '@/services/navigation/goHome'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { formatNumber } from '@/ui/format/numbers'
import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { EarlyAccessParams } from '../screens'
import { storedEmail } from './useWaitlist'
import { useProductsProgressApi, useSubscribedProductsAndCounterApi } from './waitlistApi'

/**
 * The customer's place in the queue for a product. Only the waiting list may open this page, because a link could show
 * any text in it.
 */
export function EarlyAccess() {
  const params = useRouteParams<'EarlyAccess'>()
  // Text parameters cannot pass this check, since both button props have to be objects. The
  // waiting list passes such objects when it navigates here.
  const isComplete = typeof params.leftButtonProps === 'object' && typeof params.rightButtonProps === 'object'
  return isComplete && !params.routeName ? <PlaceInQueue {...(params as EarlyAccessParams)} /> : <GoBack />
}

function PlaceInQueue(place: EarlyAccessParams) {
  const { data, getSubscribedProductsAndCounter } = useSubscribedProductsAndCounterApi()
  // An effect event reads the current `place` without being a dependency, so the effect below can
  // run just once, when the page opens. A counter of 0 or none means that the place is not known
  // yet. The check of the products is then sent, and the general counter follows it.
  const requestCounter = useEffectEvent(() => {
    if (!place.counter) getSubscribedProductsAndCounter({ email: storedEmail() })
  })
  useEffect(() => requestCounter(), [])

  // `onPress` has to come after the spread: the waiting list passes a button whose handler does
  // nothing, and `goHome` replaces it.
  return (
    <PageLayout
      headerTitle={place.headerTitle}
      leftButtonProps={place.leftButtonProps}
      rightButtonProps={{ ...place.rightButtonProps, onPress: goHome }}
      scrollEnabled
    >
      <BannerWithBackground
        image={place.image ?? undefined}
        titleProps={{ title: place.subTitle ?? '', size: 17 }}
        description={place.description}
      />
      <ComponentContainer customStyle={styles.card}>
        <Image source={{ uri: getImageUrl('Clock3D') }} width={149} height={149} />
        <Text size={28} weight="semi-bold" textAlign="center">
          {`You’re #${formatNumber(place.counter || data.counter)}`}
        </Text>
        <Text size={17} textAlign="center">
          We’ll notify you when it’s your turn to flex
        </Text>
        <RollOut productId={place.productId} />
      </ComponentContainer>
    </PageLayout>
  )
}

/** Animates once to the progress that was known when the page opened. */
function RollOut({ productId }: Pick<EarlyAccessParams, 'productId'>) {
  // A product that is not in the list counts as 0, which leaves the bar empty.
  const progress = useProductsProgressApi().data.find(({ product }) => product === productId)?.progress ?? 0
  // `useState` keeps only its first value, so a later response does not move the bar again. A
  // progress of 0.25 gives 25, and anything above 1 stops at 100.
  const [target] = useState(Math.min(progress * 100, 100))
  const value = useSharedValue(0)
  useEffect(() => {
    value.set(withTiming(target, { duration: 2000, easing: Easing.inOut(Easing.ease) }))
  }, [value, target])
  // Reanimated applies the width on each frame without rendering the component again.
  // `aria-valuenow` holds the final value from the start.
  const filled = useAnimatedStyle(() => ({ width: `${value.get()}%` }), [value])
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={target}
      style={styles.track}
    >
      <Animated.View style={[styles.filled, filled]} />
    </View>
  )
}

/**
 * The track and its filled part share the height and the radius, so their ends match.
 */
const bar = { height: calcDesignSize(5), borderRadius: calcDesignSize(5) }

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: calcDesignSize(8) },
  track: {
    ...bar,
    width: calcDesignSize(262),
    marginTop: calcDesignSize(8),
    backgroundColor: colors['blue-10'],
    overflow: 'hidden',
  },
  filled: { ...bar, backgroundColor: colors['blue-50'] },
})
