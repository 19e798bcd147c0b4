import { expect, test } from 'vitest'
import { shownPersonalInfo, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { greetingName } from '../home/useBasicSettings'
import { EDITS } from './profileEdits'
import { addressText, profileOf } from './profileModel'

const address = {
  street: 'Rua Augusta 24',
  town: 'Lisboa',
  state: 'Lisboa',
  postCode: '1100',
  country: 'PRT',
}
const kyc: UserKycInfo = {
  verifiedData: {
    info: { firstName: 'MARIA', lastName: "o'neil-silva", nationality: 'XXX', addresses: [address] },
  },
  stagedData: {
    info: { firstName: 'Other' },
    fixedInfo: { gender: 'M', tin: '1', placeOfBirth: 'Portugal' },
  },
}
const profile = profileOf(kyc)

test('the profile shows what was verified, and the tax data that was submitted', () => {
  expect(profile).toMatchObject({
    fullName: "Maria O'Neil-Silva",
    nationality: '',
    resAddress: 'Rua Augusta 24\nLisboa\nLisboa\n1100\nPortugal',
    gender: 'Male',
    placeOfBirth: 'Portugal',
    taxId: '1',
  })
  expect(addressText({ ...address, subStreet: '2nd floor' }).split('\n')).toHaveLength(6)
  expect(profileOf(null)).toMatchObject({ fullName: '', resAddress: '', gender: '' })
  expect(profileOf({ verifiedData: { info: { firstName: 'Maria' } } }).fullName).toBe('')
})

test('the settings open for a new customer whose stored record has null for the person', () => {
  const stored = { verifiedData: null, stagedData: { info: null, fixedInfo: null } } as unknown as UserKycInfo
  expect(greetingName(shownPersonalInfo(stored))).toBe('Personal details')
})

test('each sheet sends its own fields, countries as codes', () => {
  expect(EDITS.fullName.bodyOf(profile)).toEqual({ firstName: 'MARIA', lastName: "o'neil-silva" })
  expect(EDITS.gender.bodyOf({ ...profile, gender: 'Female' })).toEqual({ gender: 'F' })
  expect(EDITS.address.bodyOf({ ...profile, subStreet: '2' })).toEqual({
    address: { ...address, subStreet: '2' },
  })
  // The table of country names has no "XXX", so the code from the record is sent.
  expect(EDITS.nationality.bodyOf(profile)).toEqual({ nationality: 'XXX' })
})

test('a country without a code and an empty place of birth are left out', () => {
  const entry = {
    ...profile,
    nationalityCode: undefined,
    country: '',
    countryCode: undefined,
    placeOfBirth: '',
  }
  const bodies = [EDITS.nationality, EDITS.placeOfBirth, EDITS.address].map(({ bodyOf }) => bodyOf(entry))
  const { country: _country, ...rest } = address
  expect(JSON.parse(JSON.stringify(bodies))).toEqual([{}, {}, { address: { ...rest, subStreet: '' } }])
  expect(EDITS.gender.bodyOf({ ...profile, gender: '' })).toBeUndefined()
})

test('after a save the page shows the sent values, and the address that the server returns', () => {
  const response = { stagedData: { fixedInfo: { addresses: [{ ...address, street: 'Rua Augusta 25' }] } } }
  expect(EDITS.address.savedOf({ ...profile, street: 'typed' }, response)).toMatchObject({
    street: 'typed',
    resAddress: expect.stringContaining('Rua Augusta 25'),
  })
  expect(EDITS.fullName.savedOf({ ...profile, firstName: 'ana' }, {}).fullName).toBe("ana o'neil-silva")
})
