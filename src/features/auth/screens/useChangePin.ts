import { useNewPin } from '../pin/useNewPin'

export interface ChangePinProps {
  changePinHeaderTitle?: string
  changePinHeaderSubtitle?: string
  onPinEntered: (pin: string) => void
  isChangePinLoading?: boolean
}

/** The security settings ask for the old and the new PIN here, and send both themselves. */
export function useChangePin(props: ChangePinProps) {
  const newPin = useNewPin({
    title: props.changePinHeaderTitle,
    subtitle: props.changePinHeaderSubtitle,
    isBusy: props.isChangePinLoading ?? false,
    onPin: pin => {
      newPin.clearPin()
      props.onPinEntered(pin)
    },
  })
  return newPin
}
