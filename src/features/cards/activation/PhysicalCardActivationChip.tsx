import { StyleSheet } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { usePhysicalCardActivationChip } from './usePhysicalCardActivationChip'

export function PhysicalCardActivationChip() {
  const { list, ...page } = usePhysicalCardActivationChip()
  return (
    <PageLayout {...page} scrollEnabled>
      <ComponentContainer customStyle={styles.steps}>
        {list.map(({ icon, ...step }, index) => (
          <StepRow
            key={icon}
            {...step}
            index={index}
            length={list.length}
            icon={<Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />}
            customStyle={styles.step}
          />
        ))}
      </ComponentContainer>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  steps: { gap: calcDesignSize(16), marginTop: space('spacing_20') },
  step: { marginBottom: 0 },
})
