/** Ignores spaces around the password and the way its letters are composed in Unicode, but not upper and lower case. */
const comparable = (password: string) => password.trim().normalize('NFC')

export const isSamePassword = (stored: string, entered: string) => comparable(stored) === comparable(entered)

/** Details of a failed comparison for the log. They reveal nothing about the passwords' characters. */
export const createPasswordComparisonDebugInfo = (stored: unknown, entered: unknown) => ({
  storedType: typeof stored,
  enteredType: typeof entered,
  bothAreStrings: typeof stored === 'string' && typeof entered === 'string',
})
