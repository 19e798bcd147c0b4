import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/**
 * Runs `onFocus` each time the screen comes to the front. If it returns a function, that one runs when the screen is
 * left or covered. Unlike `useIsFocused`, it doesn't render the component again, which would delay the screen that
 * opens.
 */
export function useOnFocus(onFocus: () => void | (() => void)) {
  const latest = useRef(onFocus)
  useEffect(() => {
    latest.current = onFocus
  })
  useFocusEffect(useCallback(() => latest.current(), []))
}
