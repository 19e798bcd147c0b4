/** "DE75 •••• 4512 6199": the ten characters after the fourth are never shown. */
export function formatIban(iban?: string) {
  if (!iban) return ''
  return inGroups(`${iban.slice(0, 4)}••••${iban.slice(14)}`)
}

/** In groups of four, as an account number is written. */
export const inGroups = (text: string) => text.replace(/(.{4})(?=.)/g, '$1 ')
