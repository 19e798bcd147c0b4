import type { ExternalBankAccount, NewExternalBankAccount } from '../externalBankAccountApi'
import { saleOf, type SellFlowParams } from '../sale'

/** What the screens on which an account is entered get from the list of accounts. */
export interface NewAccountParams extends SellFlowParams {
  /** The list has the new account selected when the customer comes back to it. */
  setSelectedBank?: (account: ExternalBankAccount) => void
}

/** With a contact's account the details of the bank go along, and then the holder's name. */
export type RecipientParams = NewAccountParams &
  Partial<Pick<NewExternalBankAccount, 'countryId' | 'iban' | 'bicSwiftCode' | 'firstName' | 'lastName'>>

/** The bank details of a contact's account, unless a link has opened the screen without them. */
export function recipientOf(params: RecipientParams) {
  const { countryId, iban, bicSwiftCode, setSelectedBank } = params
  const sale = saleOf(params)
  return sale && countryId && iban && bicSwiftCode
    ? { sale, setSelectedBank, bank: { countryId, iban, bicSwiftCode } }
    : undefined
}

export type Recipient = NonNullable<ReturnType<typeof recipientOf>>
