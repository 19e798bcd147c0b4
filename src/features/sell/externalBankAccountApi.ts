import { getList, post } from '@/services/api/requests'
import { SELL_FLOW_ENUM } from './sellFlow'

/** A bank account that a sale pays into: the customer's own, or a contact's. */
export interface ExternalBankAccount {
  id: string
  fullName: string
  iban: string
  bicSwiftCode: string
  bankName?: string
  /** The currency's code stands for the country. */
  country?: { default_currency_short?: string }
}

/** Only a cash-out pays the customer; every other sale pays somebody else. */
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
  /** Of the bank. */
  countryId: string | number
  iban: string
  bicSwiftCode: string
  /** Of a contact. */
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
