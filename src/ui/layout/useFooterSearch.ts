import { useEffect, useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import type { KeyboardState } from '../inputs/useKeyboardHeight'
import type { PageLayoutFooterProps } from './pageLayoutProps'

/** The search text of a page, and whether its search field is visible. */
export function useFooterSearch({
  searchProps,
  rightButtonProps,
  keyboardShown,
}: PageLayoutFooterProps & KeyboardState) {
  const field = useRef<TextInput>(null)
  const [searchText, setSearchText] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  // Browsers do not report their on-screen keyboard. There, the field is visible while it has the focus.
  const isVisible = !!rightButtonProps || keyboardShown || isFocused
  const searchBarOpacity = useSharedValue(rightButtonProps ? 1 : 0)

  useEffect(() => {
    searchBarOpacity.set(withTiming(isVisible ? 1 : 0, { duration: 300 }))
  }, [isVisible, searchBarOpacity])

  return {
    field,
    searchText,
    isVisible,
    searchBarOpacity,
    focus: () => field.current?.focus(),
    onFocus: () => setIsFocused(true),
    onBlur: () => setIsFocused(false),
    onChangeText: (text: string) => {
      setSearchText(text)
      searchProps?.onSearchTextChange?.(text)
    },
  }
}
