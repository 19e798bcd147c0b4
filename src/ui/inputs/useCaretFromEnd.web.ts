import { useLayoutEffect, useRef } from 'react'
import type { TextInput, TextInputChangeEvent } from 'react-native'

/**
 * A browser throws the caret to the end when the text it is given differs from what was typed, as it does when
 * an amount is grouped anew. This keeps it at its distance from the end.
 */
export function useCaretFromEnd(text: string) {
  const field = useRef<TextInput>(null)
  const fromEnd = useRef(0)

  useLayoutEffect(() => {
    const input = field.current as unknown as HTMLInputElement | null
    if (!input || document.activeElement !== input) return
    const caret = Math.max(input.value.length - fromEnd.current, 0)
    input.setSelectionRange(caret, caret)
  }, [text])

  const onChange = (event: TextInputChangeEvent) => {
    const input = event.nativeEvent as unknown as { target: HTMLInputElement }
    fromEnd.current = input.target.value.length - (input.target.selectionEnd ?? 0)
  }

  return { ref: field, onChange }
}
