import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { StepRow } from '@/ui/rows/StepRow'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { Invitees } from './Invitees'
import { useInviteFriends } from './useInviteFriends'

export const Loading = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <SkeletonPlaceholder styleProps={[styles.loading, style]} />
)

/** The page on which the customer invites friends and follows their progress. */
export function InviteFriends() {
  const friends = useInviteFriends()
  const { referralInvitees, instructions } = friends
  return (
    <PageLayout headerTitle="Invite friends" leftButtonProps={namedBackButton} scrollEnabled>
      <View style={styles.notice}>
        <Icon name="info" size={calcDesignSize(20)} color={colors['blue-50']} />
        <Text size={17} color={colors['grey-70']} style={styles.shrinking}>
          Currently only for EU customers
        </Text>
      </View>

      <View style={styles.first}>
        {friends.isReferralCodesLoading ? (
          <Loading />
        ) : (
          <ComponentContainer labelName="Invite link" {...titleOnly}>
            <Text size={15} color={colors['grey-70']}>
              Share via
            </Text>
            <View style={styles.apps}>
              {friends.appToShareList.map(({ name, image, onPress }) => (
                <Touchable key={name} onPress={onPress} style={styles.app}>
                  <Image source={{ uri: image }} width={48} height={48} />
                  <Text size={13} color={colors['grey-70']}>
                    {name}
                  </Text>
                </Touchable>
              ))}
            </View>
          </ComponentContainer>
        )}
      </View>

      <View style={styles.section}>
        {friends.isInstructionsLoading ? (
          <Loading />
        ) : (
          <ComponentContainer labelName="Your friends have to" {...titleOnly} customStyle={styles.steps}>
            {instructions.map(({ icon, title, description }, index) => (
              <StepRow
                key={title}
                index={index}
                length={instructions.length}
                icon={<Image source={{ uri: icon }} width={24} height={24} />}
                title={title}
                desc={description}
              />
            ))}
          </ComponentContainer>
        )}
      </View>

      <View style={styles.section}>
        {friends.isReferralInviteesLoading ? (
          <Loading />
        ) : (
          <>
            <View style={styles.heading}>
              <Text size={20} weight="semi-bold" style={styles.shrinking}>
                Invited friends
                <Text size={17} color={colors['grey-60']}>{` • ${referralInvitees.length}`}</Text>
              </Text>
              {referralInvitees.length > 0 && (
                <Touchable hitSlop={10} onPress={friends.handleGoToReferralList}>
                  <Text size={16} color={colors['blue-50']}>
                    See all
                  </Text>
                </Touchable>
              )}
            </View>
            <Invitees invitees={referralInvitees.slice(0, 3)} />
          </>
        )}
      </View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  shrinking: { flexShrink: 1 },
  loading: { width: '100%', height: calcDesignSize(70), borderRadius: calcDesignSize(20) },
  first: { marginTop: calcDesignSize(16) },
  section: { marginTop: calcDesignSize(28) },
  apps: { flexDirection: 'row', marginTop: calcDesignSize(12) },
  app: { width: '25%', alignItems: 'center', gap: calcDesignSize(4) },
  // Each row also leaves 8 below it, which makes 16 in all.
  steps: { gap: calcDesignSize(8) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { height: calcDesignSize(50) },
})
