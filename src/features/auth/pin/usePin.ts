import { useState } from 'react'
import { PIN_CELLS } from '../authModel'

/** The digits that were entered on a PIN pad. */
export function usePin() {
  const [pin, setPin] = useState('')

  /** Stores the new value unless six digits are entered already. Returns whether it has completed the PIN. */
  function typePin(value: string): boolean {
    if (pin.length >= PIN_CELLS) return false
    setPin(value)
    return value.length === PIN_CELLS
  }

  return { pin, typePin, deletePin: () => setPin(pin.slice(0, -1)), clearPin: () => setPin('') }
}
