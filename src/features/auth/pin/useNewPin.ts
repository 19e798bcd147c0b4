import { goBack } from '@/services/navigation/navigate'
import { errorAlert } from '@/ui/toasts/toasts'
import { PIN_CELLS } from '../authModel'
import { usePin } from './usePin'

interface NewPinProps {
  title?: string
  subtitle?: string
  /** Nothing can be typed meanwhile. */
  isBusy: boolean
  /** Runs with the sixth digit, and again when the button is pressed while six stand. */
  onPin: (pin: string, clearPin: () => void) => void
}

/** What the screen of a new PIN shows, whoever takes the PIN. */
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
