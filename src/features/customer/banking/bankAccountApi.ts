import { pathSegment } from '@/services/api/pathSegment'
import { get } from '@/services/api/requests'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'

/** The user's own deposit account: money that arrives here with the reference is the user's. */
export interface BankAccountDetails {
  iban?: string
  /** The user has to put it on the transfer. */
  bankReferenceId?: string
  bicSwiftCode?: string
  bankName?: string
  bankAddress?: {
    street?: string
    buildingNumber?: string
    city?: string
    zipCode?: string
    country?: { country_name?: string }
  }
}

interface FiatAccount {
  /** Symbol of the currency. */
  baseAsset: string
}

export const getBankAccountDetails = ({ baseAsset }: FiatAccount) =>
  get<BankAccountDetails>(`banking/details/${pathSegment(baseAsset)}`)

const useBankAccount = createQueryUnit('bankAccountDetails', getBankAccountDetails, {
  empty: null,
  refetchOnWindowFocus: false,
})

export const useGetBankAccountDetails = ({
  baseAsset,
  ...props
}: Omit<QueryUnitProps<BankAccountDetails>, 'params'> & FiatAccount) =>
  useBankAccount({ ...props, params: { baseAsset } })
