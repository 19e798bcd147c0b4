import { useNewPin } from './useNewPin'

export interface ChangePinProps {
  changePinHeaderTitle?: string
  changePinHeaderSubtitle?: string
  onPinEntered: (pin: string) => void
  isChangePinLoading?: boolean
}

/** The security settings ask for the old and the new PIN here, and send both themselves. */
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
