import { useState } from 'react'
import { PIN_CELLS } from '../authModel'

/** The digits on a PIN pad; `onFull` runs with the sixth one. */
export function usePin(onFull: (pin: string) => void) {
  const [pin, setPin] = useState('')

  function enterPin(value: string) {
    if (pin.length >= PIN_CELLS) return
    setPin(value)
    if (value.length === PIN_CELLS) onFull(value)
  }

  return {
    pin,
    enterPin,
    deletePin: () => setPin(pin.slice(0, -1)),
    clearPin: () => setPin(''),
  }
}
