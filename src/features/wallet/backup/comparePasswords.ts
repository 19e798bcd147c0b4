/** As the customer sees it: blanks around it and the way a letter is composed do not count, letter case does. */
const comparable = (password: string) => password.trim().normalize('NFC')

export const isSamePassword = (stored: string, entered: string) => comparable(stored) === comparable(entered)

/** What may be written down about a failed comparison: nothing that is taken from the characters. */
export const createPasswordComparisonDebugInfo = (stored: unknown, entered: unknown) => ({
  storedType: typeof stored,
  enteredType: typeof entered,
  bothAreStrings: typeof stored === 'string' && typeof entered === 'string',
})
