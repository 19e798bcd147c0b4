import { formatFullName } from '@/features/auth/formatName'
import { shownPersonalInfo, type UserKycInfo } from '@/features/customer/identity/kycModel'

/** The name on the customer's bank account, taken from the identity check. */
export function accountHolder(kyc: UserKycInfo | null) {
  const info = shownPersonalInfo(kyc)
  const [firstName, lastName] = [info?.firstName?.trim(), info?.lastName?.trim()]
  if (!firstName || !lastName) return 'Personal details'
  return formatFullName(`${firstName.split(' ')[0]} ${lastName.split(' ').at(-1)}`)
}
