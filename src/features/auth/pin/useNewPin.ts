import { goBack } from '@/services/navigation/navigate'
import { errorAlert } from '@/ui/toasts/toasts'
import { PIN_CELLS } from '../authModel'
import { usePin } from './usePin'

interface NewPinProps {
  title?: string
  subtitle?: string
  /** While it is true, nothing can be typed. */
  isBusy: boolean
  /** Called after the sixth digit, and at each press of the button while six digits are entered. */
  onPin: (pin: string, clearPin: () => void) => void
}

/** The logic that all screens for a new PIN share. */
export function useNewPin({ title, subtitle, isBusy, onPin }: NewPinProps) {
  const { pin, typePin, deletePin, clearPin } = usePin()

  function confirm() {
    if (pin.length < PIN_CELLS) errorAlert('Please enter 6 digits')
    else onPin(pin, clearPin)
  }

  return {
    headerTitle: title ?? 'Set a unique PIN code',
    headerSubtitle: subtitle ?? 'To secure your account and safely access from other devices',
    leftButtonProps: { text: 'Back', onPress: goBack },
    rightButtonProps: { text: 'Confirm', onPress: confirm, isLoading: isBusy },
    pin,
    enterPin: (value: string) => {
      if (!isBusy && typePin(value)) onPin(value, clearPin)
    },
    deletePin: () => {
      if (!isBusy) deletePin()
    },
  }
}
