import { removeWhitespace } from '@/ui/inputs/removeWhitespace'
import type { ExternalBankAccount } from '../externalBankAccountApi'

/** Searches the currency, the bank's name, the IBAN and the BIC, but not the holder's name. */
export function findAccounts(accounts: readonly ExternalBankAccount[], text: string) {
  const wanted = text.toLowerCase()
  return accounts.filter(
    ({ country, bankName, iban = '', bicSwiftCode }) =>
      // Customers type IBANs with or without spaces, and banks store them either way.
      removeWhitespace(iban.toLowerCase()).includes(removeWhitespace(wanted)) ||
      [country?.default_currency_short, bankName, bicSwiftCode].some(field =>
        field?.toLowerCase().includes(wanted),
      ),
  )
}
