import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { getCountryAlpha3 } from '@/ui/format/countryNames'
import { addressText, type EditableField, type Profile } from './profileModel'

/** What can be entered in the sheets. */
export type Entry = Omit<Profile, 'fullName' | 'resAddress'>

/** Their fields have names of their own: those of the page lie under them. */
export type EditFields = { [Name in keyof Entry as `${Name}Edit`]: Entry[Name] }

const ENDING = 'Edit'

export const toEditFields = ({ fullName: _fullName, resAddress: _resAddress, ...entry }: Profile) =>
  Object.fromEntries(
    Object.entries(entry).map(([name, value]) => [name + ENDING, value]),
  ) as unknown as EditFields

export const toEntry = (fields: EditFields) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name.slice(0, -ENDING.length), value]),
  ) as unknown as Entry

interface Edit {
  title: string
  /** What is sent. Nothing when the server could not take it. */
  bodyOf: (entry: Entry) => Record<string, unknown> | undefined
  /** What the page shows once that is stored. */
  savedOf: (entry: Entry, answer: UserKycInfo) => Partial<Profile>
}

/** Of a country by its name, or where the table of names lacks it, by the code that came with it. */
const codeOf = (name: string, given?: string) => getCountryAlpha3(name) ?? given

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
    bodyOf({ nationality: name, nationalityCode }) {
      const nationality = codeOf(name, nationalityCode)
      return nationality ? { nationality } : undefined
    },
    savedOf: ({ nationality, nationalityCode }) => ({ nationality, nationalityCode }),
  },
  gender: {
    title: 'Edit Gender',
    bodyOf: ({ gender }) => (gender ? { gender: gender === 'Male' ? 'M' : 'F' } : undefined),
    savedOf: ({ gender }) => ({ gender }),
  },
  placeOfBirth: {
    title: 'Edit Place of Birth',
    bodyOf: ({ placeOfBirth }) => ({ placeOfBirth }),
    savedOf: ({ placeOfBirth }) => ({ placeOfBirth }),
  },
  taxId: {
    title: 'Edit Tax Number',
    bodyOf: ({ taxId }) => ({ tin: taxId }),
    savedOf: ({ taxId }) => ({ taxId }),
  },
  address: {
    title: 'Edit Address',
    bodyOf({ street, subStreet, state, postCode, city: town, country: name, countryCode }) {
      const country = codeOf(name, countryCode)
      return country ? { address: { street, subStreet, state, postCode, country, town } } : undefined
    },
    savedOf: ({ street, subStreet, city, state, postCode, country, countryCode }, answer) => ({
      street,
      subStreet,
      city,
      state,
      postCode,
      country,
      countryCode,
      resAddress: addressText(answer.stagedData?.fixedInfo?.addresses?.[0]),
    }),
  },
}
