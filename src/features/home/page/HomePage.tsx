import { useRef, type ReactNode } from 'react'
import { View, type ScrollView } from 'react-native'
import Animated, { FadeIn, FadeOut, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GetHelp } from '@/features/settings/GetHelp'
import { RecentTransfers } from '@/features/transactions/list/RecentTransfers'
import { useSize } from '@/ui/helpers/useSize'
import { Header } from '@/ui/layout/Header'
import { RefreshControl } from '@/ui/primitives/RefreshControl'
import { Dropdown } from '../notifications/Dropdown'
import { homeStyles, spaceAboveTabBar, spaceUnderHeader } from './home.styles'
import type { useHome } from './useHome'

interface HomePageProps {
  title: string
  home: ReturnType<typeof useHome>
  showPrimaryWallet?: boolean
  scrollEnabled?: boolean
  /** Shows instead of the notification cards while the wallet is being created. */
  banner?: ReactNode
  /** The balance and the tiles. */
  children: ReactNode
}

/** The layout that both homes share. */
export function HomePage({
  title,
  home,
  showPrimaryWallet,
  scrollEnabled = true,
  banner,
  children,
}: HomePageProps) {
  const { top, bottom } = useSafeAreaInsets()
  const underHeader = spaceUnderHeader(top)
  const { size, onLayout } = useSize()
  const scrollViewRef = useRef<ScrollView>(null)
  const scrollY = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y), [scrollY])

  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={homeStyles.page} onLayout={onLayout}>
      <Header
        scrollY={scrollY}
        headerTitle={title}
        showProfilePicture
        showPrimaryWallet={showPrimaryWallet}
      />
      <Animated.ScrollView
        ref={scrollViewRef}
        showsVerticalScrollIndicator={false}
        scrollEnabled={scrollEnabled}
        scrollEventThrottle={16}
        onScroll={onScroll}
        refreshControl={
          <RefreshControl
            refreshing={home.homeRefreshing}
            onRefresh={home.onRefresh}
            progressViewOffset={underHeader}
          />
        }
      >
        <View style={{ height: underHeader }} />
        {home.showWalletCreationBanner ? (
          <View style={homeStyles.content}>{banner}</View>
        ) : (
          <Dropdown
            scrollViewRef={scrollViewRef}
            scrollY={scrollY}
            pageHeight={size?.height}
            contentContainerStyle={homeStyles.notifications}
          />
        )}
        <View style={homeStyles.content}>
          {children}
          <RecentTransfers
            transactions={home.mostRecentTransactions}
            loadedTransactions={home.loadedTransactions}
            isLoading={home.isLoadingTransactions}
            customHeaderContinerStyle={homeStyles.section}
          />
          <GetHelp />
        </View>
        <View style={{ height: spaceAboveTabBar(bottom) }} />
      </Animated.ScrollView>
    </Animated.View>
  )
}
