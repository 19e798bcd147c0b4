/**
 * The text up to its first space, in capitals: "bank-transfer fee" gives "BANK TRANSFER". Accents and apostrophes are
 * removed. Punctuation, a capital after a small letter, and a change between letters and digits start a new word.
 */
export function firstCapitalized(text?: string) {
  if (!text) return undefined
  const [first = ''] = text.split(' ')
  return first
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/([a-z])(?=[A-Z])|([A-Za-z])(?=\d)|(\d)(?=[A-Za-z])/g, '$& ')
    .replace(/[\s!-/:-@[-`{-~]+/g, ' ')
    .trim()
    .toUpperCase()
}

/** For form fields whose value may be missing. */
export const replaceNullWithEmptyString = <Value>(value: Value) => value || ''
