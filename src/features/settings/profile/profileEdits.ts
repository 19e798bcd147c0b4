import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { getCountryAlpha3 } from '@/ui/format/countryNames'
import { addressText, type EditableField, type Profile } from './profileModel'

/** The values that the customer can enter in the sheets. */
export type Entry = Omit<Profile, 'fullName' | 'resAddress'>

/**
 * The form fields of the sheets. Their names end in "Edit", because the page under the sheet has fields of the same
 * names.
 */
export type EditFields = { [Name in keyof Entry as `${Name}Edit`]: Entry[Name] }

const SUFFIX = 'Edit'

export const toEditFields = ({ fullName: _fullName, resAddress: _resAddress, ...entry }: Profile) =>
  Object.fromEntries(
    Object.entries(entry).map(([name, value]) => [name + SUFFIX, value]),
  ) as unknown as EditFields

export const toEntry = (fields: EditFields) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name.slice(0, -SUFFIX.length), value]),
  ) as unknown as Entry

interface Edit {
  title: string
  /** The request body. Its undefined values are not sent. There is no body as long as no gender is chosen. */
  bodyOf: (entry: Entry) => Record<string, unknown> | undefined
  /** The values that the page shows after the save. */
  savedOf: (entry: Entry, response: UserKycInfo) => Partial<Profile>
}

/** The three-letter code of a country. Returns `fallback` if the table of country names lacks the country. */
const codeOf = (name: string, fallback?: string) => getCountryAlpha3(name) ?? fallback

export const EDITS: Record<EditableField, Edit> = {
  dob: {
    title: 'Edit Date of Birth',
    bodyOf: ({ dob }) => ({ dob }),
    savedOf: ({ dob }) => ({ dob }),
  },
  fullName: {
    title: 'Edit Full Name',
    bodyOf: ({ firstName, lastName }) => ({ firstName, lastName }),
    savedOf: ({ firstName, lastName }) => ({ firstName, lastName, fullName: `${firstName} ${lastName}` }),
  },
  nationality: {
    title: 'Edit Nationality',
    bodyOf: ({ nationality, nationalityCode }) => ({ nationality: codeOf(nationality, nationalityCode) }),
    savedOf: ({ nationality, nationalityCode }) => ({ nationality, nationalityCode }),
  },
  gender: {
    title: 'Edit Gender',
    bodyOf: ({ gender }) => (gender ? { gender: gender === 'Male' ? 'M' : 'F' } : undefined),
    savedOf: ({ gender }) => ({ gender }),
  },
  placeOfBirth: {
    title: 'Edit Place of Birth',
    bodyOf: ({ placeOfBirth }) => ({ placeOfBirth: placeOfBirth || undefined }),
    savedOf: ({ placeOfBirth }) => ({ placeOfBirth }),
  },
  taxId: {
    title: 'Edit Tax Number',
    bodyOf: ({ taxId }) => ({ tin: taxId }),
    savedOf: ({ taxId }) => ({ taxId }),
  },
  address: {
    title: 'Edit Address',
    bodyOf: ({ street, subStreet, state, postCode, city: town, country, countryCode }) => ({
      address: { street, subStreet, state, postCode, country: codeOf(country, countryCode), town },
    }),
    savedOf: ({ street, subStreet, city, state, postCode, country, countryCode }, response) => ({
      street,
      subStreet,
      city,
      state,
      postCode,
      country,
      countryCode,
      resAddress: addressText(response.stagedData?.fixedInfo?.addresses?.[0]),
    }),
  },
}
