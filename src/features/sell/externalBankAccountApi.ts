import { getList, post } from '@/services/api/requests'
import { SELL_FLOW_ENUM } from './sellFlow'

/** A bank account that a sale pays into: the customer's own, or a contact's. */
export interface ExternalBankAccount {
  id: string
  fullName: string
  iban?: string
  bicSwiftCode: string
  bankName?: string
  /** The app shows the code of the currency in place of the country. */
  country?: { default_currency_short?: string }
}

/** Only a cash-out pays the customer. Every other sale pays somebody else. */
export const getExternalBankAccounts = ({ flow }: { flow?: `${SELL_FLOW_ENUM}` }) =>
  getList<ExternalBankAccount>(
    `externalbankaccount/all?relation=${flow === SELL_FLOW_ENUM.CASH_OUT ? 'OWNER' : 'CONTACT'}`,
  )

interface AccountAddress {
  countryId: string | number
  postcode: string
  city: string
  street: string
  state: string
}

export interface NewExternalBankAccount {
  /** The country of the bank. */
  countryId: string | number
  iban: string
  bicSwiftCode: string
  /** Only a contact's account has a name and an address. */
  firstName?: string
  lastName?: string
  address?: AccountAddress
}

export function postAddExternalBankAccount(account: NewExternalBankAccount) {
  const { countryId, iban, bicSwiftCode, firstName, lastName, address } = account
  return post<ExternalBankAccount>('externalbankaccount/link', {
    countryId,
    iban,
    bicSwiftCode,
    ...(firstName && { firstName }),
    ...(lastName && { lastName }),
    ...(address && { address }),
  })
}
