import { useNewPin } from './useNewPin'

export interface ChangePinProps {
  changePinHeaderTitle?: string
  changePinHeaderSubtitle?: string
  onPinEntered: (pin: string) => void
  isChangePinLoading?: boolean
}

/** Asks for a PIN for the security settings, which use this screen for the old and the new PIN and send both. */
export const useChangePin = (props: ChangePinProps) =>
  useNewPin({
    title: props.changePinHeaderTitle,
    subtitle: props.changePinHeaderSubtitle,
    isBusy: props.isChangePinLoading ?? false,
    onPin: (pin, clearPin) => {
      clearPin()
      props.onPinEntered(pin)
    },
  })
