import { goBack } from '@/services/navigation/navigate'
import { StyleSheet } from 'react-native'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors, space } from '@/ui/tokens'

const STEPS: { icon: IconName; title: string; desc: string }[] = [
  { icon: 'map-pin', title: 'Find the nearest ATM', desc: 'Any regular ATM works' },
  { icon: 'credit-card', title: 'Insert your card and PIN', desc: 'The PIN that was sent to you via SMS' },
  { icon: 'banknote', title: 'Update your PIN', desc: 'Or perform a cash withdrawal' },
]

/** The chip is activated by a cash machine: the app can only say how. */
export const PhysicalCardActivationChip = () => (
  <PageLayout
    headerTitle="In-person payments"
    subtitle="Activate at the nearest ATM"
    scrollEnabled
    leftButtonProps={namedBackButton}
    rightButtonProps={{ text: 'Confirm', rightIcon: buttonIcon('check'), onPress: goBack }}
  >
    <ComponentContainer customStyle={styles.steps}>
      {STEPS.map(({ icon, ...step }, index) => (
        <StepRow
          key={icon}
          {...step}
          index={index}
          length={STEPS.length}
          icon={<Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />}
          customStyle={styles.step}
        />
      ))}
    </ComponentContainer>
  </PageLayout>
)

const styles = StyleSheet.create({
  steps: { gap: calcDesignSize(16), marginTop: space('spacing_20') },
  step: { marginBottom: 0 },
})
