/** Hides the ten characters after the fourth: "DE75 •••• 4512 6199". */
export function formatIban(iban?: string) {
  if (!iban) return ''
  return inGroups(`${iban.slice(0, 4)}••••${iban.slice(14)}`)
}

/** Splits an account number into groups of four characters. */
export const inGroups = (text: string) => text.replace(/(.{4})(?=.)/g, '$1 ')
