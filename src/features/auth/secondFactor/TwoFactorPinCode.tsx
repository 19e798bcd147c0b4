import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'
import { PinScreen } from '../pin/PinScreen'
import type { SecondFactorActions } from './handleTwoFactorAuthGenericFlows'
import { useTwoFactorPinCode } from './useTwoFactorPinCode'

type OnCodeEntered = SecondFactorActions['onCodeEntered']

export function TwoFactorPinCode() {
  const { onCodeEntered } = useRouteParams<'TWO_FACTOR_AUTH_PIN_CODE'>()
  return typeof onCodeEntered === 'function' ? <PinConfirmation onCodeEntered={onCodeEntered} /> : <GoBack />
}

function PinConfirmation({ onCodeEntered }: { onCodeEntered: OnCodeEntered }) {
  const { handleBackButtonPress, ...entry } = useTwoFactorPinCode(onCodeEntered)
  return <PinScreen {...entry} onBack={handleBackButtonPress} />
}
