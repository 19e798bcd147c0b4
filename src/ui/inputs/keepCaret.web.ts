import type { TextInputChangeEvent } from 'react-native'

/**
 * A browser throws the caret to the end when a field gets another text than was typed, as it does when an amount
 * is grouped anew. This keeps it at its distance from the end, and before a space, so that deleting goes on to
 * the digit there.
 */
export function keepCaret(event: TextInputChangeEvent) {
  const field = event.nativeEvent.target as unknown as HTMLInputElement
  // The browser hides the caret of an email field from scripts.
  if (field.selectionEnd === null) return
  const fromEnd = field.value.length - field.selectionEnd
  queueMicrotask(() => {
    const place = Math.max(field.value.length - fromEnd, 0)
    const caret = field.value[place - 1] === ' ' ? place - 1 : place
    field.setSelectionRange(caret, caret)
  })
}
