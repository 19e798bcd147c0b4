import { PinScreen } from './PinScreen'
import { useReAuthenticate } from './useReAuthenticate'

export function ReAuthenticate() {
  const { isReAuthenticateWithSuccessAction, handleBackButtonPress, ...pinLogin } = useReAuthenticate()
  const onBack = isReAuthenticateWithSuccessAction ? handleBackButtonPress : undefined
  return <PinScreen {...pinLogin} onBack={onBack} />
}
