import type { BankAccountDetails } from '@/features/customer/banking/bankAccountApi'

/** "Gedimino pr., 1, Vilnius, 01103, Lithuania" */
export function addressLine(bankAddress: BankAccountDetails['bankAddress']) {
  const { street, buildingNumber, city, zipCode, country } = bankAddress ?? {}
  return [street, buildingNumber, city, zipCode, country?.country_name].filter(Boolean).join(', ')
}
