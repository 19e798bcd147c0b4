import { useState } from 'react'
import { PIN_CELLS } from '../authModel'

/** The digits on a PIN pad. */
export function usePin() {
  const [pin, setPin] = useState('')

  /** Takes the new text unless six digits stand already. Tells whether it has completed the PIN. */
  function typePin(value: string): boolean {
    if (pin.length >= PIN_CELLS) return false
    setPin(value)
    return value.length === PIN_CELLS
  }

  return { pin, typePin, deletePin: () => setPin(pin.slice(0, -1)), clearPin: () => setPin('') }
}
