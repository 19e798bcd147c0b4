import { expect, test } from 'vitest'
import { KYC_FLOW_ENUMS, type KycPersonalInfo, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { missingData } from './missingData'

const { REGULAR, WEB3_CARD } = KYC_FLOW_ENUMS
const basic: KycPersonalInfo = {
  firstName: 'Ana',
  lastName: 'Silva',
  dob: '1990-05-17',
  country: 'PRT',
  nationality: 'PRT',
}
const full: KycPersonalInfo = { ...basic, placeOfBirth: 'Portugal', tin: '123', gender: 'F' }

test.each<[string, KycPersonalInfo | undefined, UserKycInfo['kycTier'], KYC_FLOW_ENUMS, string]>([
  ['no data', undefined, undefined, REGULAR, 'basic'],
  ['a first name of blanks', { ...full, firstName: '  ' }, 'TIER_2', REGULAR, 'basic'],
  ['the basic data', basic, 'TIER_3', REGULAR, 'none'],
  ['the basic data, for a card', basic, 'TIER_3', WEB3_CARD, 'card'],
  ['the basic data without a tier', basic, undefined, REGULAR, 'card'],
  ['the basic data at the card tier', basic, 'TIER_5', REGULAR, 'card'],
  ['an empty tax number', { ...full, tin: '' }, 'TIER_3', WEB3_CARD, 'card'],
  ['everything', full, 'TIER_1', WEB3_CARD, 'none'],
])('with %s', (_, fixedInfo, kycTier, flow, missing) => {
  expect(missingData({ kycTier, stagedData: { fixedInfo } }, flow)).toBe(missing)
})
