import { StyleSheet, View } from 'react-native'
import { AnimatedCircularProgress } from '@/ui/animated/AnimatedCircularProgress'
import { processingAnimation } from '@/ui/animated/processingAnimation'
import { Animation } from '@/ui/primitives/Animation'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { stateOf, type ConnectAndSignStep, type StepState } from './connectAndSignStore'

const looks: Record<StepState, { text: string; background: string }> = {
  active: { text: colors['primary-black'], background: colors['grey-10'] },
  inactive: { text: colors['grey-60'], background: colors['grey-10'] },
  completed: { text: colors['green-50'], background: colors['green-5'] },
  error: { text: colors['yellow-60'], background: colors['yellow-10'] },
}

function StepMark({ state, position }: { state: StepState; position: number }) {
  if (state === 'active') return <Animation source={processingAnimation} style={styles.mark} />
  if (state === 'completed') return <Icon name="check" size={MARK} color={looks.completed.text} />
  if (state === 'error') return <Icon name="triangle-alert" size={MARK} color={looks.error.text} />
  return (
    <View style={[styles.mark, styles.number]}>
      <Text size={16} weight="semi-bold" color={colors['primary-white']}>
        {position}
      </Text>
    </View>
  )
}

interface ConnectAndSignStepsProps {
  steps: ConnectAndSignStep[]
  onClose: () => void
}

/** The content of the message sheet while a linked wallet connects and signs a payment. */
export function ConnectAndSignSteps({ steps, onClose }: ConnectAndSignStepsProps) {
  const hasFailed = steps.some(step => stateOf(step) === 'error')
  return (
    <View style={styles.sheet}>
      <Touchable aria-label="Close" activeOpacity={0.8} hitSlop={20} style={styles.close} onPress={onClose}>
        {hasFailed ? <AnimatedCircularProgress percentage={100} /> : <Icon name="x" size={MARK} />}
      </Touchable>
      <Icon name="wallet" size={calcDesignSize(96)} color={colors['grey-50']} strokeWidth={1} />
      {steps.map((step, index) => {
        const state = stateOf(step)
        return (
          <View key={index} style={[styles.step, { backgroundColor: looks[state].background }]}>
            <StepMark state={state} position={index + 1} />
            <Text size={17} textAlign="center" color={looks[state].text} style={styles.title}>
              {step.title}
            </Text>
          </View>
        )
      })}
    </View>
  )
}

const MARK = calcDesignSize(24)

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: space('spacing_8'),
    paddingHorizontal: space('spacing_16'),
  },
  // In the place of the message sheet's own close button, which is hidden.
  close: { position: 'absolute', top: calcDesignSize(-24), right: space('spacing_16'), zIndex: 1 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(16),
  },
  title: { flex: 1 },
  mark: { width: MARK, height: MARK },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: colors['grey-50'],
  },
})
