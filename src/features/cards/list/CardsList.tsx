import { useRoute } from '@react-navigation/native'
import { useEffect, useRef, type ReactNode } from 'react'
import { View, type ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { useIsAppInactive } from '@/platform/appState/useIsAppInactive'
import { ROUTES } from '@/services/navigation/routes'
import { backButton } from '@/ui/layout/backButton'
import { mainPanelHeight } from '@/ui/layout/PageFooter.styles'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize } from '@/ui/tokens'
import { SelectedCardBanner } from './SelectedCardBanner'
import { AnimatedCardList } from './AnimatedCardList'
import { CardDetails } from './CardDetails'
import { CardPanel } from './CardPanel'
import { CardsActionsiFrame } from './CardsActionsiFrame'
import { STACK_TOP, styles } from './CardsList.styles'
import { FloatingButtons } from './FloatingButtons'
import { useCardsList } from './useCardsList'

/** The customer's cards: one selected card with its actions and transactions, or all cards to choose from. */
export function CardsList() {
  const logic = useCardsList()
  const { userCards, selectedCard, stack, secrets, isLoading, hasLoadFailed, tryAgain } = logic
  const { isSpread } = stack
  const { barHeight, dimmedDownTo, leftButtonProps } = useBottomBar()
  const scrollView = useRef<ScrollView>(null)
  const isAppInactive = useIsAppInactive()
  const shownData = isAppInactive ? undefined : secrets.data

  function showAll() {
    scrollView.current?.scrollTo({ y: 0, animated: true })
    stack.spread()
  }

  return (
    <View style={styles.screen}>
      <PageLayout
        headerTitle="Cards"
        showProfilePicture
        scrollEnabled={!isSpread}
        scrollViewRef={scrollView}
        contentContainerStyle={styles.page}
        hideFooterExtraSpace
        leftButtonProps={leftButtonProps}
      >
        {isLoading && <SkeletonPlaceholder styleProps={styles.loading} />}
        {hasLoadFailed && (
          <Button
            type="secondary"
            buttonText="Try again"
            onPress={tryAgain}
            buttonCustomStyle={styles.retry}
          />
        )}
        {userCards.length > 0 && (
          <View style={styles.body}>
            <Fading isShown={isSpread} style={[styles.backdrop, { bottom: dimmedDownTo }]} />
            <AnimatedCardList
              cards={userCards}
              selected={isSpread ? undefined : stack.selected}
              isCovered={!!shownData?.card_number}
              top={STACK_TOP}
              onSelect={stack.select}
              onPressBeside={stack.restore}
            />
            <Fading isShown={!isSpread} style={styles.overStack}>
              <View style={styles.above}>{selectedCard && <SelectedCardBanner card={selectedCard} />}</View>
              <View style={styles.card}>{shownData && <CardDetails cardSensitiveData={shownData} />}</View>
              {selectedCard && <CardPanel card={selectedCard} logic={logic} />}
            </Fading>
          </View>
        )}
      </PageLayout>
      {userCards.length > 0 && (
        <View style={[styles.floating, { bottom: barHeight + calcDesignSize(10) }]}>
          <Fading isShown={!isSpread}>
            <FloatingButtons count={userCards.length} onPressAll={showAll} />
          </Fading>
        </View>
      )}
      <CardsActionsiFrame bottomSheetModalRef={logic.bottomSheetModalRef} iframeUrl={secrets.link ?? ''} />
    </View>
  )
}

interface FadingProps {
  isShown: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades its content in and out. Hidden content takes no presses, not even while it still fades out. */
function Fading({ isShown, style, children }: FadingProps) {
  const opacity = useSharedValue(isShown ? 1 : 0)
  useEffect(() => {
    opacity.set(withTiming(isShown ? 1 : 0, { duration: 300 }))
  }, [opacity, isShown])
  const visibility = useAnimatedStyle(() => ({ opacity: opacity.get() }), [opacity])
  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[style, visibility, { pointerEvents: isShown ? 'auto' : 'none' }]}
    >
      {children}
    </Animated.View>
  )
}

/** Space for what lies at the bottom of the page: the tab bar, or the back button if the list was opened as a page. */
function useBottomBar() {
  const { tabBar } = useHomeStore.use.mainComponentsLayout()
  const isPage = useRoute().name === ROUTES.CARDS_LIST
  return isPage
    ? { barHeight: mainPanelHeight, dimmedDownTo: 0, leftButtonProps: backButton }
    : // The tab bar lies over the page, and has its own dimming layer.
      { barHeight: tabBar.height, dimmedDownTo: tabBar.height + calcDesignSize(4) }
}
