import { formatFullName } from '@/features/auth/formatName'
import { shownPersonalInfo, type KycAddress, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { getCountryName } from '@/ui/format/countryNames'

/** The groups of fields that the server locks or unlocks together. `UserKycInfo.editable` lists the unlocked ones. */
export const EDITABLE_FIELDS = {
  PERSONAL_DETAILS: 'PERSONAL_DETAILS',
  ADDRESS: 'ADDRESS',
  TAX: 'TAX',
} as const

/** The entries of the profile that the customer can change. Each has its own sheet. */
export enum EDITABLE_FIELDS_TYPES {
  dob = 'dob',
  fullName = 'fullName',
  nationality = 'nationality',
  gender = 'gender',
  placeOfBirth = 'placeOfBirth',
  taxId = 'taxId',
  address = 'address',
}

export type EditableField = `${EDITABLE_FIELDS_TYPES}`

/** The texts of the page, and the values with which the sheets open. */
export interface Profile {
  fullName: string
  firstName: string
  lastName: string
  /** "YYYY-MM-DD" */
  dob: string
  /** Three-letter country codes. They are kept because the table of country names may lack a country. */
  nationalityCode?: string
  countryCode?: string
  /** Country names, not codes. */
  nationality: string
  placeOfBirth: string
  country: string
  street: string
  subStreet: string
  city: string
  state: string
  postCode: string
  resAddress: string
  gender: 'Male' | 'Female' | ''
  taxId: string
}

/** Writes each part of the address on its own line. Returns an empty string if there is no address. */
export function addressText(address?: KycAddress): string {
  if (!address) return ''
  const { street, subStreet, town, state, postCode, country } = address
  return [street, ...(subStreet ? [subStreet] : []), town, state, postCode, getCountryName(country)]
    .map(line => line ?? '')
    .join('\n')
}

const genderText = (gender?: string) => (gender === 'M' ? 'Male' : gender ? 'Female' : '')

/** Keeps the values whose field is the same in both profiles. */
export const withoutChangedFields = (
  values: Partial<Profile>,
  one: Profile,
  other: Profile,
): Partial<Profile> =>
  Object.fromEntries(
    Object.entries(values).filter(([name]) => one[name as keyof Profile] === other[name as keyof Profile]),
  )

export function profileOf(kyc: UserKycInfo | null): Profile {
  const { firstName = '', lastName = '', dob = '', nationality, addresses } = shownPersonalInfo(kyc) ?? {}
  const { gender, placeOfBirth = '', tin = '' } = kyc?.stagedData?.fixedInfo ?? {}
  const [address] = addresses ?? []
  return {
    fullName: firstName && lastName ? formatFullName(`${firstName} ${lastName}`) : '',
    firstName,
    lastName,
    dob,
    nationalityCode: nationality,
    nationality: getCountryName(nationality) ?? '',
    placeOfBirth,
    countryCode: address?.country,
    country: getCountryName(address?.country) ?? '',
    street: address?.street ?? '',
    subStreet: address?.subStreet ?? '',
    city: address?.town ?? '',
    state: address?.state ?? '',
    postCode: address?.postCode ?? '',
    resAddress: addressText(address),
    gender: genderText(gender),
    taxId: tin,
  }
}
