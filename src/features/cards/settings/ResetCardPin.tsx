import { StyleSheet, View } from 'react-native'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { HostedPageScreen } from '../hosted-pages/HostedPageScreen'
import { withCard } from '../withCard'
import { useResetCardPin } from './useResetCardPin'

export const PCI_INSTRUCTIONS_LIST: { icon: IconName; title: string; desc: string }[] = [
  {
    icon: 'message-circle',
    title: 'Your PIN was sent via SMS',
    desc: 'To your registered phone, when you activated your card',
  },
  { icon: 'refresh-cw', title: 'A random PIN will be generated', desc: 'You can’t customize your PIN yet' },
  {
    icon: 'banknote',
    title: 'ATM Activation required',
    desc: 'You’ll need to perform a withdrawal to activate the new PIN',
  },
]

export const ResetCardPin = withCard(function ResetPin() {
  const pin = useResetCardPin()
  if (!pin.isPCIResetPinEnabled) {
    return (
      <HostedPageScreen {...pin} headerTitle="Change card PIN" subtitle="Verify with your phone number" />
    )
  }
  return (
    <PageLayout
      nonAnimatedHeaderTitle="Before resetting your PIN"
      subtitle="Read carefully before continuing"
      scrollEnabled
      leftButtonProps={namedBackButton}
      rightButtonProps={{
        text: 'I Understand, Reset',
        rightIcon: buttonIcon('check'),
        isLoading: pin.isResetting,
        onPress: pin.resetPin,
      }}
    >
      <View style={styles.steps}>
        {PCI_INSTRUCTIONS_LIST.map(({ icon, ...step }, index) => (
          <StepRow
            key={icon}
            {...step}
            index={index}
            length={PCI_INSTRUCTIONS_LIST.length}
            icon={<Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />}
            customStyle={styles.step}
          />
        ))}
      </View>
    </PageLayout>
  )
})

const styles = StyleSheet.create({
  steps: { gap: calcDesignSize(16), marginTop: space('spacing_20') },
  step: { marginBottom: 0 },
})
