import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { PaymentStep } from './paymentSteps'

interface BankPaymentStepsProps {
  bankPaymentStepsList: readonly PaymentStep[]
  learnMorePress: () => void
  /** The index of the next step, which is also the number of completed steps. */
  selectedStep: number
  isMagicWalletFlow: boolean
}

/** The steps from the order to the money in the wallet. */
export const BankPaymentSteps = ({
  bankPaymentStepsList: steps,
  learnMorePress,
  selectedStep,
  isMagicWalletFlow,
}: BankPaymentStepsProps) => (
  <ComponentContainer customStyle={styles.card}>
    <View style={styles.header}>
      <Text size={17} weight="semi-bold" role="heading">
        {isMagicWalletFlow ? 'What to do?' : 'Steps'}
      </Text>
      <Badge
        type="large"
        textSize={15}
        text={`${selectedStep} of ${steps.length} Done`}
        color={colors['grey-60']}
        backgroundColor={colors['grey-20']}
      />
    </View>
    {steps.map((step, index) => (
      <Step key={step.title} {...step} isCurrent={index === selectedStep} isDone={index < selectedStep} />
    ))}
    <Text size={17} color={colors['blue-50']} onPress={learnMorePress} role="button" style={styles.link}>
      Learn more
    </Text>
  </ComponentContainer>
)

interface StepProps extends PaymentStep {
  isCurrent: boolean
  isDone: boolean
}

const Step = ({ icon, title, desc, badge, isCurrent, isDone }: StepProps) => (
  <View style={[styles.step, isCurrent ? styles.current : styles.dimmed]}>
    <Icon
      name={icon}
      size={calcDesignSize(24)}
      color={isCurrent ? colors['blue-50'] : isDone ? colors['green-50'] : colors['primary-black']}
    />
    <View style={styles.texts}>
      {isCurrent && (
        <Text size={13} weight="medium" color={colors['blue-50']}>
          Next step
        </Text>
      )}
      <View style={styles.titleLine}>
        <Text size={17} weight="semi-bold" style={styles.title}>
          {title}
        </Text>
        {!isCurrent && !!badge && (
          <Badge text={badge} color={colors['green-60']} backgroundColor={colors['green-10']} />
        )}
      </View>
      <Text size={15} color={colors['grey-60']}>
        {desc}
      </Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  card: { gap: space('spacing_8') },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: {
    flexDirection: 'row',
    gap: space('spacing_8'),
    padding: space('spacing_8'),
    borderRadius: calcDesignSize(12),
  },
  current: { backgroundColor: colors['blue-5'] },
  dimmed: { opacity: 0.5 },
  texts: { flex: 1, gap: calcDesignSize(2) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  title: { flexShrink: 1 },
  link: { alignSelf: 'flex-end' },
})
