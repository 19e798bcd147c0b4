import type { ExternalBankAccount, NewExternalBankAccount } from '../externalBankAccountApi'
import { saleOf, type SellFlowParams } from '../sale'

/** What the list of accounts passes to the screens that add an account. */
export interface NewAccountParams extends SellFlowParams {
  /** Selects the new account in the list. */
  setSelectedBank?: (account: ExternalBankAccount) => void
}

/** For a contact's account, the screens also pass on the details of the bank, and then the holder's name. */
export type RecipientParams = NewAccountParams &
  Partial<Pick<NewExternalBankAccount, 'countryId' | 'iban' | 'bicSwiftCode' | 'firstName' | 'lastName'>>

/** The bank details of a contact's account. Undefined if a link has opened the screen without them. */
export function recipientOf(params: RecipientParams) {
  const { countryId, iban, bicSwiftCode, setSelectedBank } = params
  const sale = saleOf(params)
  return sale && countryId && iban && bicSwiftCode
    ? { sale, setSelectedBank, bank: { countryId, iban, bicSwiftCode } }
    : undefined
}
