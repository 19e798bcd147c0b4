import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/**
 * Runs each time the screen comes to the front; what it gives back runs when the screen is left or covered. Unlike
 * `useIsFocused` it draws nothing anew, which would hold up the screen that opens.
 */
export function useOnFocus(onFocus: () => void | (() => void)) {
  const newest = useRef(onFocus)
  useEffect(() => {
    newest.current = onFocus
  })
  useFocusEffect(useCallback(() => newest.current(), []))
}
