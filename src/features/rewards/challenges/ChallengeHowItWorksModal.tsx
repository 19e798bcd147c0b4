import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { GrabHandle } from '@/ui/modals/GrabHandle'
import { Button } from '@/ui/primitives/Button'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ChallengeStatus } from './ChallengeStatus'
import { IconType, type Reward } from './rewardModel'

const IconComponentMap: Record<IconType, { name: IconName; color?: string }> = {
  [IconType.CASHBACK]: { name: 'hand-coins' },
  [IconType.RECURRING]: { name: 'repeat' },
  [IconType.INDEXES]: { name: 'chart-pie' },
  [IconType.WAITLIST]: { name: 'hourglass', color: colors['orange-50'] },
  [IconType.CREDIT_CARD]: { name: 'credit-card' },
  [IconType.POINTS]: { name: 'star' },
}

/** The backend can name an icon that this version of the app does not have. */
function StepIcon({ icon }: { icon: string }) {
  if (!Object.hasOwn(IconComponentMap, icon)) return null
  const { name, color = colors['blue-50'] } = IconComponentMap[icon as IconType]
  return <Icon name={name} size={calcDesignSize(24)} color={color} />
}

/** In milliseconds. The sheets have closed by then. */
const SHEETS_CLOSE = 450

interface ChallengeHowItWorksModalProps {
  challenge: Reward
  buttonText?: string
}

/** Explains one challenge. `showModalWithComponent` shows it. */
export function ChallengeHowItWorksModal({
  challenge,
  buttonText = 'Invite friends',
}: ChallengeHowItWorksModalProps) {
  const { dismissAll } = useSheets()
  const steps = challenge.howItWorks ?? []

  function invite() {
    dismissAll()
    setTimeout(() => navigate(ROUTES.InviteFriends), SHEETS_CLOSE)
  }

  return (
    <View style={styles.sheet}>
      <GrabHandle />
      <View style={styles.head}>
        <Text size={28} weight="semi-bold" textAlign="center" role="heading">
          {challenge.title}
        </Text>
        <Image source={{ uri: challenge.stickerImage }} width={358} height={150} />
        <ChallengeStatus challenge={challenge} />
      </View>
      <Text size={20} weight="semi-bold" style={styles.question}>
        How does it work?
      </Text>
      <ComponentContainer customStyle={styles.steps}>
        {steps.map(({ icon, title, description }, index) => (
          <StepRow
            key={title}
            index={index}
            length={steps.length}
            icon={<StepIcon icon={icon} />}
            title={title}
            desc={description}
          />
        ))}
      </ComponentContainer>
      <Button
        type="primary"
        buttonText={buttonText}
        buttonTextSize={17}
        rightIcon={<Icon name="arrow-right" size={calcDesignSize(24)} color={colors['primary-white']} />}
        onPress={invite}
        buttonCustomStyle={styles.invite}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { width: '100%', padding: calcDesignSize(16), paddingBottom: calcDesignSize(48) },
  head: { alignItems: 'center', marginTop: calcDesignSize(32), gap: calcDesignSize(10) },
  question: { marginTop: calcDesignSize(32) },
  steps: { gap: calcDesignSize(8) },
  invite: { marginTop: calcDesignSize(16), boxShadow: '0px 6px 24px #0055D180' },
})
