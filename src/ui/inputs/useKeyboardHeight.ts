import { useEffect, useState } from 'react'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { keyboard } from '@/platform/keyboard'

/**
 * Follows the keyboard. A view with `keyboardHeight` as its `translateY` moves up together with the keyboard, by
 * `extraHeight` less than the keyboard's height.
 */
export function useKeyboardHeight({ extraHeight = 0 } = {}) {
  const keyboardHeight = useSharedValue(0)
  const [keyboardShown, setKeyboardShown] = useState(false)

  useEffect(() => {
    const stopShow = keyboard.onShow(({ height, duration }) => {
      setKeyboardShown(true)
      keyboardHeight.set(withTiming(extraHeight - height, { duration }))
    })
    const stopHide = keyboard.onHide(({ duration }) => {
      setKeyboardShown(false)
      keyboardHeight.set(withTiming(0, { duration }))
    })
    return () => {
      stopShow()
      stopHide()
    }
  }, [extraHeight, keyboardHeight])

  return { keyboardHeight, keyboardShown }
}

export type KeyboardState = ReturnType<typeof useKeyboardHeight>
