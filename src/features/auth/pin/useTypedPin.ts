import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { onTypedKey } from '@/platform/hardwareBack'
import { toLatinDigits } from '@/ui/inputs/latinDigits'

interface PinEntry {
  pin: string
  enterPin: (value: string) => void
  deletePin: () => void
}

/** In a browser, the keyboard enters the PIN too, while the screen is in front. */
export function useTypedPin({ pin, enterPin, deletePin }: PinEntry) {
  const isInFront = useIsFocused()
  const onKey = useEffectEvent((key: string) => {
    const digit = toLatinDigits(key)
    if (/^[0-9]$/.test(digit)) enterPin(pin + digit)
    if (key === 'Backspace' && pin) deletePin()
  })
  useEffect(() => (isInFront ? onTypedKey(key => onKey(key)) : undefined), [isInFront])
}
