import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Runs each time the screen comes to the front; what it gives back runs when the screen is left or covered. */
export function useOnFocus(onFocus: () => void | (() => void)) {
  const isFocused = useIsFocused()
  const run = useEffectEvent(onFocus)
  useEffect(() => (isFocused ? run() : undefined), [isFocused])
}
