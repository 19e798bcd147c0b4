import { formatFullName } from '@/features/auth/formatName'
import { shownPersonalInfo, type KycAddress, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { getCountryName } from '@/ui/format/countryNames'

/** The groups of fields that the server lets the customer change. */
export const EDITABLE_FIELDS = {
  PERSONAL_DETAILS: 'PERSONAL_DETAILS',
  ADDRESS: 'ADDRESS',
  TAX: 'TAX',
} as const

/** What can be changed, one at a time. */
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

/** What the page shows, and the pieces that the sheets begin with. */
export interface Profile {
  fullName: string
  firstName: string
  lastName: string
  /** "YYYY-MM-DD" */
  dob: string
  /** Codes of three letters: the table of names may lack one. */
  nationalityCode?: string
  countryCode?: string
  /** Names of countries. */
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

/** A line each. Without an address there is no text. */
export function addressText(address?: KycAddress): string {
  if (!address) return ''
  const { street, subStreet, town, state, postCode, country } = address
  return [street, ...(subStreet ? [subStreet] : []), town, state, postCode, getCountryName(country)]
    .map(line => line ?? '')
    .join('\n')
}

const genderText = (gender?: string) => (gender === 'M' ? 'Male' : gender ? 'Female' : '')

export const isSameProfile = (one: Profile, other: Profile) =>
  (Object.keys(one) as (keyof Profile)[]).every(name => one[name] === other[name])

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
