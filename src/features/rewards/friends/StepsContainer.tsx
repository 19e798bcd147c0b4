import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/labels/Badge'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { DoneBadge } from './Invitees'

interface ReferralStep {
  icon: IconName
  title: string
  desc?: string
}

/** What an invited friend has to do so that they count. */
export const stepsList: ReferralStep[] = [
  { icon: 'user', title: 'Create a Zorvi account', desc: 'With their email, Apple or Google account' },
  {
    icon: 'wallet',
    title: 'Add their wallet',
    desc: 'Any wallet on Bitcoin, Ethereum, Solana and many more',
  },
  { icon: 'shield-check', title: 'Verify their identity', desc: 'Provide selfie and ID' },
]

/** `selectedStep` is the number of completed steps, and so the index of the next one. */
export const StepsContainer = ({ selectedStep }: { selectedStep: number }) => (
  <View style={styles.box}>
    <View style={styles.header}>
      <Text size={17} color={colors['grey-60']}>
        Steps
      </Text>
      <Badge
        text={`${selectedStep} of ${stepsList.length} Done`}
        textSize={15}
        color={colors['grey-60']}
        backgroundColor={colors['grey-20']}
      />
    </View>
    {stepsList.map((step, index) => (
      <Step
        key={step.title}
        {...step}
        state={index === selectedStep ? 'next' : index < selectedStep ? 'done' : 'later'}
      />
    ))}
  </View>
)

const iconColors = { next: 'blue-50', done: 'green-50', later: 'primary-black' } as const

const Step = ({ icon, title, desc, state }: ReferralStep & { state: keyof typeof iconColors }) => (
  <View style={[styles.step, state === 'next' ? styles.next : styles.dimmed]}>
    {state === 'next' && (
      <Text size={15} weight="semi-bold" color={colors['blue-50']}>
        Next step
      </Text>
    )}
    <View style={styles.line}>
      <Icon name={icon} size={calcDesignSize(24)} color={colors[iconColors[state]]} />
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text size={17} weight="semi-bold" style={styles.title}>
            {title}
          </Text>
          {state === 'done' && <DoneBadge />}
        </View>
        {!!desc && (
          <Text size={15} color={colors['grey-60']}>
            {desc}
          </Text>
        )}
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: {
    marginTop: calcDesignSize(8),
    padding: calcDesignSize(8),
    gap: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: calcDesignSize(8),
  },
  step: { padding: calcDesignSize(8), gap: calcDesignSize(8), borderRadius: calcDesignSize(12) },
  next: { backgroundColor: '#f3f7fe' },
  dimmed: { opacity: 0.5 },
  line: { flexDirection: 'row', gap: calcDesignSize(8) },
  texts: { flex: 1 },
  titleLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
})
