import { ActivityIndicator, View } from 'react-native'
import { Confetti } from '@/ui/animated/Confetti'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ChallengeStatus } from './ChallengeStatus'
import type { Reward } from './rewardModel'
import { styles } from './Rewards.styles'
import { Sticker } from './Sticker'
import { useRewards } from './useRewards'

/** The rewards that the customer has earned by inviting friends, and those that they can still earn. */
export function Rewards() {
  const page = useRewards()
  const { yourRewards, filteredChallengesAndPassesList } = page
  return (
    <>
      <PageLayout
        headerTitle={page.headerTitle}
        leftButtonProps={page.leftButtonProps}
        rightButtonProps={page.rightButtonProps}
        scrollEnabled
        hideFooterBackground
      >
        <Text size={17} color={colors['grey-70']}>
          Click on challenges to know more
        </Text>
        {page.isLoading ? (
          <View style={styles.loading}>
            {Array.from({ length: 4 }, (_, index) => (
              <SkeletonPlaceholder key={index} styleProps={styles.placeholder} />
            ))}
          </View>
        ) : (
          <>
            {yourRewards.length > 0 && (
              <>
                <EarnedCard rewards={yourRewards} onPress={page.goToYourRewards} />
                <Text size={20} weight="semi-bold" style={styles.heading} role="heading">
                  Get more rewards
                </Text>
              </>
            )}
            {filteredChallengesAndPassesList.map(reward => (
              <RewardCard
                key={`${reward.status} ${reward.id}`}
                reward={reward}
                isClaiming={page.isClaiming}
                onPress={() => page.onChallengePressHandler(reward)}
              />
            ))}
          </>
        )}
        <View style={styles.end} />
      </PageLayout>
      {page.showConfetti && <Confetti />}
    </>
  )
}

const EarnedCard = ({ rewards, onPress }: { rewards: Reward[]; onPress: () => void }) => (
  <Touchable onPress={onPress}>
    <ComponentContainer customStyle={styles.card}>
      <View style={styles.header}>
        <Text size={17} weight="semi-bold" style={styles.title}>
          Your rewards
        </Text>
        <Icon name="chevron-right" size={calcDesignSize(24)} color={colors['grey-50']} />
      </View>
      <View style={styles.footer}>
        <View style={styles.airdrop}>
          <Icon name="gift" size={calcDesignSize(24)} color={colors['primary-white']} />
        </View>
        <View style={styles.stickers}>
          {rewards.slice(0, 3).map((reward, index) => (
            <Sticker
              key={`${reward.status} ${reward.id}`}
              reward={reward}
              width={80}
              style={index > 0 && styles.covering}
            />
          ))}
        </View>
      </View>
    </ComponentContainer>
  </Touchable>
)

interface RewardCardProps {
  reward: Reward
  isClaiming: boolean
  onPress: () => void
}

const RewardCard = ({ reward, isClaiming, onPress }: RewardCardProps) => (
  <Touchable
    // An unclaimed reward has its own button, and a button must not contain another one.
    role={reward.status === 'UNCLAIMED' ? 'group' : 'button'}
    onPress={onPress}
  >
    <ComponentContainer customStyle={styles.card}>
      <Sticker reward={reward} width={105} hasShadow style={styles.sticker} />
      <View style={styles.header}>
        <Text size={17} weight="semi-bold" style={styles.title}>
          {reward.title}
        </Text>
        <ChallengeStatus challenge={reward} />
      </View>
      <Text size={15} color={colors['grey-60']} style={styles.description}>
        {reward.description}
      </Text>
      <CallToAction reward={reward} isClaiming={isClaiming} onPress={onPress} />
    </ComponentContainer>
  </Touchable>
)

/**
 * What the customer has to do for a reward. Only the pass has its own button. For all others, the whole card is the
 * button.
 */
function CallToAction({ reward: { status, prompt }, isClaiming, onPress }: RewardCardProps) {
  if (status === 'LOCKED') return <Pill text={prompt} color="grey-60" background="grey-20" />
  if (status === 'UNLOCKED' || status === 'CLAIMED') {
    return <Pill text="Unlocked" color="green-50" background="green-10" isOpen />
  }
  if (status !== 'UNCLAIMED') return null
  return (
    <Touchable
      hitSlop={10}
      aria-label="Claim now"
      aria-busy={isClaiming}
      // Not disabled during the claim, because a disabled button would pass the press on to the card.
      onPress={isClaiming ? () => undefined : onPress}
      style={styles.claim}
    >
      <Pill text="Claim now" color="blue-50" background="blue-5" isBusy={isClaiming} />
    </Touchable>
  )
}

interface PillProps {
  text?: string
  color: keyof typeof colors
  background: keyof typeof colors
  isOpen?: boolean
  isBusy?: boolean
}

const Pill = ({ text, color, background, isOpen, isBusy }: PillProps) => (
  <View style={[styles.pill, { backgroundColor: colors[background] }]}>
    {isOpen && <Icon name="lock-open" size={calcDesignSize(16)} color={colors[color]} />}
    {isBusy ? (
      <ActivityIndicator size="small" color={colors[color]} />
    ) : (
      <Text size={15} color={colors[color]}>
        {text}
      </Text>
    )}
  </View>
)
