import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'
import { PinScreen } from '../pin/PinScreen'
import { useTwoFactorPinCode } from './useTwoFactorPinCode'

export function TwoFactorPinCode() {
  const { onCodeEntered } = useRouteParams<'TWO_FACTOR_AUTH_PIN_CODE'>()
  return typeof onCodeEntered === 'function' ? <PinConfirmation /> : <GoBack />
}

function PinConfirmation() {
  const { handleBackButtonPress, ...entry } = useTwoFactorPinCode()
  return <PinScreen {...entry} onBack={handleBackButtonPress} />
}
