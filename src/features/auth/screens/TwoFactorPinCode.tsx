import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { GoBack } from '@/ui/screens/GoBack'
import { PinEntry } from '../components/PinEntry'
import type { SecondFactorActions } from '../secondFactor/handleTwoFactorAuthGenericFlows'
import { styles } from './EnterPin.styles'
import { useTwoFactorPinCode } from './useTwoFactorPinCode'

type OnCodeEntered = SecondFactorActions['onCodeEntered']

export function TwoFactorPinCode() {
  const { onCodeEntered } = useRouteParams<{ onCodeEntered: OnCodeEntered }>()
  return typeof onCodeEntered === 'function' ? <PinConfirmation onCodeEntered={onCodeEntered} /> : <GoBack />
}

function PinConfirmation({ onCodeEntered }: { onCodeEntered: OnCodeEntered }) {
  const { headerTitle, headerSubtitle, handleBackButtonPress, ...entry } = useTwoFactorPinCode(onCodeEntered)

  return (
    <PageLayout
      nonAnimatedHeaderTitle={headerTitle}
      subtitle={headerSubtitle}
      enableSafeSpace
      contentContainerStyle={styles.page}
    >
      <PinEntry {...entry}>
        <Button
          type="secondary"
          size="s-m"
          buttonText="Back"
          buttonTextSize={15}
          onPress={handleBackButtonPress}
        />
      </PinEntry>
    </PageLayout>
  )
}
