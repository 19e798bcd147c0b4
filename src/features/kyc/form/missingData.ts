import {
  KYC_FLOW_ENUMS,
  ZorviKycTierEnum,
  type KycPersonalInfo,
  type UserKycInfo,
} from '@/features/customer/identity/kycModel'

const BASIC_DATA = ['firstName', 'lastName', 'dob', 'country', 'nationality'] as const
const CARD_DATA = ['placeOfBirth', 'tin', 'gender'] as const

/** The tiers that don't need the data for the card. */
const IDENTITY_TIERS: (string | undefined)[] = [
  ZorviKycTierEnum.TIER_2,
  ZorviKycTierEnum.TIER_3,
  ZorviKycTierEnum.TIER_4,
]

const has = (info: KycPersonalInfo | undefined, fields: readonly (keyof KycPersonalInfo)[]) =>
  fields.every(field => {
    const value = info?.[field]
    return typeof value === 'string' && value.trim() !== ''
  })

export const hasCardData = (kyc: UserKycInfo | null) => has(kyc?.stagedData?.fixedInfo, CARD_DATA)

/** The data that the customer still has to enter before the identity check can start. */
export function missingData(kyc: UserKycInfo | null, flow: KYC_FLOW_ENUMS): 'basic' | 'card' | 'none' {
  if (!has(kyc?.stagedData?.fixedInfo, BASIC_DATA)) return 'basic'
  const isForIdentity = flow === KYC_FLOW_ENUMS.REGULAR && IDENTITY_TIERS.includes(kyc?.kycTier)
  return isForIdentity || hasCardData(kyc) ? 'none' : 'card'
}
