/**
 * Limits the new text of a field in place of `maxLength`, which would also count the spaces that are removed from the
 * text. A full field keeps the text that it had `before`: a character typed in the middle must not push out the last
 * one.
 */
export function limitLength(text: string, before: string, length: number) {
  if (text.length <= length) return text
  return before.length === length ? before : text.slice(0, length)
}
