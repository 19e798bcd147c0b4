import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppleMark, GoogleMark } from '@/features/auth/welcome/ProviderMarks'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { osWallet } from '../osWallet'
import { withCard } from '../withCard'
import { usePhysicalCardActivation } from './usePhysicalCardActivation'

export const PhysicalCardActivation = withCard(function Activation() {
  const { isCardActivated, isCardFreezed, isCardInactive, ...card } = usePhysicalCardActivation()
  return (
    <PageLayout
      headerTitle="Activate your card"
      subtitle="To enable all functionalities"
      scrollEnabled
      leftButtonProps={namedBackButton}
    >
      <View style={styles.steps}>
        <Step
          title={`${osWallet} Pay and eCommerce`}
          subtitle="Verify with your phone number"
          icon={osWallet === 'Apple' ? <AppleMark /> : <GoogleMark />}
          isDone={isCardActivated || isCardFreezed}
          onPress={isCardInactive ? card.onChipActivationPress : undefined}
        />
        <Step
          title="Set a secure password"
          subtitle="For online payments with 3DS"
          icon={stepIcon('lock-keyhole')}
          isDone={card.isStaticPasswordSet}
          onPress={card.isStaticPasswordSet ? undefined : card.onSetStaticPasswordPress}
        />
        <Step
          title="Go to the ATM"
          subtitle="For in-person chip payments"
          icon={stepIcon('nfc')}
          isDone={card.isChipActivated}
          onPress={card.isChipActivated ? undefined : card.onGoToAtmPress}
        />
      </View>
    </PageLayout>
  )
})

const stepIcon = (name: IconName) => <Icon name={name} size={calcDesignSize(24)} color={colors['blue-50']} />

interface StepProps {
  title: string
  subtitle: string
  icon: ReactNode
  isDone?: boolean
  onPress?: () => void
}

const Step = ({ title, subtitle, icon, isDone, onPress }: StepProps) => (
  <ComponentContainer handleBorderAndSpacing>
    <CellItem
      index={0}
      length={1}
      handleBorderAndSpacing
      title={title}
      subtitle={subtitle}
      customImageChild={icon}
      isSelected={isDone}
      onItemPress={onPress}
    />
  </ComponentContainer>
)

const styles = StyleSheet.create({ steps: { marginTop: space('spacing_12') } })
