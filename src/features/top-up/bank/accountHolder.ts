import { formatFullName } from '@/features/auth/formatName'
import { shownPersonalInfo, type UserKycInfo } from '@/features/kyc/kycModel'

/** Under whose name the customer's bank knows them, as far as the identity check has told. */
export function accountHolder(kyc: UserKycInfo | null) {
  const { firstName, lastName } = shownPersonalInfo(kyc) ?? {}
  if (!firstName || !lastName) return 'Personal details'
  return formatFullName(`${firstName.split(' ')[0]} ${lastName.split(' ').at(-1)}`)
}
