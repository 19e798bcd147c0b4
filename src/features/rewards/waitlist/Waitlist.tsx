/*
 * Draws the waiting list of one product, chosen by a prop or by the route's parameters. An unknown
 * flow ends in `GoBack` before any waiting list hook runs, because `useWaitlist` relies on a flow
 * that has data. That hook supplies the content, the counter and the buttons, and the page only
 * arranges them. Cards differ from the other products: they have no banner, but a progress view
 * and the next draw.
 */
import { Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { formatNumber } from '@/ui/format/numbers'
import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { CardComingSoon } from './CardComingSoon'
import { CardProgressView } from './CardProgressView'
import { useWaitlist } from './useWaitlist'
import { waitlistOf, type WaitlistBullet } from './waitlistData'
import type { WaitListFlowsEnum } from './waitlistFlows'

/**
 * The page of a product that is not available yet: its features, how many people are waiting, and a button to join the
 * queue.
 */
export function Waitlist({ flow }: { flow?: WaitListFlowsEnum }) {
  const params = useRouteParams<'Waitlist'>()
  // The prop wins over the route, so the Cards tab stays on its own flow whatever the parameters
  // say.
  const data = waitlistOf(flow ?? params.flow)
  // A link can change the flow of the open page. The `key` then mounts a new page for the other queue.
  return data ? <ProductWaitlist key={data.flow} whichFlow={flow} /> : <GoBack />
}

/**
 * It takes the original prop, not the flow found above. The hook repeats the same choice between
 * prop and route, so both end at the same data.
 */
function ProductWaitlist({ whichFlow }: { whichFlow?: WaitListFlowsEnum }) {
  const waitlist = useWaitlist({ whichFlow })
  const { counter, list, isCard } = waitlist
  // While a request runs, a placeholder stands where the counter will be. A counter of 0 means
  // that no number is known, and nothing is shown. The comparison with 0 matters: `counter && ...`
  // would hand a bare 0 to React Native, which accepts text only inside a `Text`.
  return (
    <PageLayout
      headerTitle={waitlist.headerTitle}
      leftButtonProps={waitlist.leftButtonProps}
      rightButtonProps={waitlist.rightButtonProps}
      scrollEnabled
    >
      {!isCard && (
        <BannerWithBackground
          image={waitlist.image ?? undefined}
          titleProps={{ title: waitlist.subTitle ?? '', size: 17 }}
          description={waitlist.description}
        />
      )}
      {waitlist.showBar ? (
        <SkeletonPlaceholder styleProps={styles.counting} />
      ) : (
        counter !== 0 &&
        (isCard ? <CardProgressView counter={counter} /> : <FriendsAhead counter={counter} />)
      )}
      {isCard && <CardComingSoon nextDraw={waitlist.nextDraw} />}
      {list.length > 0 && <Bullets list={list} onLinkPress={waitlist.openInAppUrl} />}
      <BottomSpace isUnderTabBar={isCard} />
    </PageLayout>
  )
}

const FriendsAhead = ({ counter }: { counter: number }) => (
  <ComponentContainer customStyle={styles.friends}>
    <Icon name="users" size={calcDesignSize(24)} color={colors['blue-50']} />
    <Text size={17} weight="semi-bold">
      {`${formatNumber(counter)} friends ahead of you`}
    </Text>
  </ComponentContainer>
)

/**
 * The titles serve as keys, so they must differ within one list. The link sits inside the same
 * `Text` as the subtitle and continues its sentence: "EUR, GBP, USD and " is followed by "more".
 */
const Bullets = ({ list, onLinkPress }: { list: WaitlistBullet[]; onLinkPress: () => void }) => (
  <ComponentContainer>
    {list.map(({ title, subtitle, link }, index) => (
      <StepRow
        key={title}
        index={index}
        length={list.length}
        icon={<Icon name="circle-check" size={calcDesignSize(24)} color={colors['blue-50']} />}
        title={title}
        customDesc={
          <Text size={15} color={colors['grey-60']}>
            {subtitle}
            {link && (
              <TextLink size={15} onPress={onLinkPress}>
                {link.title}
              </TextLink>
            )}
          </Text>
        }
      />
    ))}
  </ComponentContainer>
)

/**
 * Leaves room below the content so that the last row can be scrolled clear of what lies over it.
 * Under the tab bar more room is needed, and on Android more again.
 */
function BottomSpace({ isUnderTabBar }: { isUnderTabBar: boolean }) {
  const top = Math.max(useSafeAreaInsets().top, 16)
  // This gives 108 on iOS and 178 on Android. Other pages add 40 instead, so with an inset of 0
  // their space is 16 + 40 = 56 before scaling.
  const underTabBar = 28 + 16 + 64 + (Platform.OS === 'android' ? 70 : 0)
  return <View style={{ height: calcDesignSize(top + (isUnderTabBar ? underTabBar : 24 + 16)) }} />
}

const styles = StyleSheet.create({
  counting: {
    width: '100%',
    height: calcDesignSize(50),
    marginTop: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
  },
  friends: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
})
