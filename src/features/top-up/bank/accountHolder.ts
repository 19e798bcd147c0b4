import { formatFullName } from '@/features/auth/formatName'
import { shownPersonalInfo, type UserKycInfo } from '@/features/customer/identity/kycModel'

/** Under whose name the customer's bank knows them, as far as the identity check has told. */
export function accountHolder(kyc: UserKycInfo | null) {
  const info = shownPersonalInfo(kyc)
  const [firstName, lastName] = [info?.firstName?.trim(), info?.lastName?.trim()]
  if (!firstName || !lastName) return 'Personal details'
  return formatFullName(`${firstName.split(' ')[0]} ${lastName.split(' ').at(-1)}`)
}
