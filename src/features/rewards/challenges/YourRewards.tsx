import { StyleSheet, View } from 'react-native'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { backButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, windowWidth } from '@/ui/tokens'
import { ChallengeHowItWorksModal } from './ChallengeHowItWorksModal'
import { isEarnedReward, type Reward } from './rewardModel'
import { Sticker } from './Sticker'
import { useChallengesProgressAndPassesApi } from './useChallengesProgressAndPassesApi'
import { inviteButton } from './useRewards'

const MORE_FRIENDS = 'Invite more friends'

const explain = (reward: Reward) =>
  useBottomSheetModal
    .getState()
    .showModalWithComponent(<ChallengeHowItWorksModal challenge={reward} buttonText={MORE_FRIENDS} />)

/** The stickers that the customer has earned, as the page of all rewards has loaded them. */
export function YourRewards() {
  const { data } = useChallengesProgressAndPassesApi({ enabled: false, onErrorHandler: showError })
  return (
    <PageLayout
      headerTitle="Your Rewards"
      leftButtonProps={backButton}
      rightButtonProps={inviteButton(MORE_FRIENDS)}
      scrollEnabled
      hideFooterBackground
    >
      <Text size={17} color={colors['grey-70']} style={styles.hint}>
        Click on your rewards to know more
      </Text>
      <View style={styles.grid}>
        {data.filter(isEarnedReward).map(reward => (
          <EarnedReward key={`${reward.status} ${reward.id}`} reward={reward} />
        ))}
      </View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const EarnedReward = ({ reward }: { reward: Reward }) => (
  <Touchable style={styles.cell} onPress={reward.status === 'CLAIMED' ? undefined : () => explain(reward)}>
    <ComponentContainer customStyle={styles.card}>
      <View style={styles.inset}>
        <Sticker reward={reward} width={130} height={110} hasShadow style={styles.sticker} />
        <Text size={17} weight="semi-bold">
          {reward.title}
        </Text>
        <Text size={15} color={colors['grey-60']}>
          {reward.subtitle}
        </Text>
      </View>
      {typeof reward.stickerLevel === 'number' && (
        <View style={styles.level}>
          <Text size={15}>{`x${reward.stickerLevel + 1}`}</Text>
        </View>
      )}
    </ComponentContainer>
  </Touchable>
)

const styles = StyleSheet.create({
  hint: { marginTop: calcDesignSize(8) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: calcDesignSize(8) },
  cell: { flexGrow: 1, flexBasis: '40%', maxWidth: windowWidth / 2 - calcDesignSize(20) },
  card: { flex: 1, padding: calcDesignSize(4) },
  inset: { padding: calcDesignSize(8) },
  sticker: { alignSelf: 'center' },
  level: {
    position: 'absolute',
    top: calcDesignSize(6),
    right: calcDesignSize(6),
    paddingHorizontal: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  end: { height: calcDesignSize(100) },
})
