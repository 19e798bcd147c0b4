export enum KYC_STATUS_ENUM {
  CREATED = 'CREATED',
  IN_REVIEW = 'IN_REVIEW',
  VERIFIED = 'VERIFIED',
  FAILED = 'FAILED',
  ADDITIONAL_INFO = 'ADDITIONAL_INFO',
  RETRY = 'RETRY',
  ON_HOLD = 'ON_HOLD',
  QUEUED = 'QUEUED',
}

export const KYC_STATUS_MAP: Record<KYC_STATUS_ENUM, string> = {
  CREATED: 'Started',
  IN_REVIEW: 'In Review',
  VERIFIED: 'Verified',
  FAILED: 'Failed',
  ADDITIONAL_INFO: 'Additional Info',
  RETRY: 'Retry',
  ON_HOLD: 'On Hold',
  QUEUED: 'Queued',
}

/** A tier as the app and the backend write it. */
export enum ZorviKycTierEnum {
  TIER_0 = 'TIER_0',
  TIER_1 = 'TIER_1',
  TIER_2 = 'TIER_2',
  TIER_3 = 'TIER_3',
  TIER_4 = 'TIER_4',
  TIER_5 = 'TIER_5',
}

/** A tier as the identity vendor writes it. */
export enum SumsubKycLevelNameEnum {
  'tier-0' = 'tier-0',
  'tier-1' = 'tier-1',
  'tier-2' = 'tier-2',
  'tier-3' = 'tier-3',
  'tier-4' = 'tier-4',
  'tier-5' = 'tier-5',
  'tier-5-non-eea-national' = 'tier-5-non-eea-national',
}

export const KYC_TIER_ENUM = {
  TIER_0: 'tier-0',
  TIER_1: 'tier-1',
  TIER_2: 'tier-2',
  TIER_3: 'tier-3',
  TIER_4: 'tier-4',
  TIER_5: 'tier-5',
} as const

export const KYC_TIER_CAMEL_ENUM = {
  'tier-0': ZorviKycTierEnum.TIER_0,
  'tier-1': ZorviKycTierEnum.TIER_1,
  'tier-2': ZorviKycTierEnum.TIER_2,
  'tier-3': ZorviKycTierEnum.TIER_3,
  'tier-4': ZorviKycTierEnum.TIER_4,
  'tier-5': ZorviKycTierEnum.TIER_5,
} as const

export const SumsubLevelNameToZorviKycTierMap: Record<SumsubKycLevelNameEnum, ZorviKycTierEnum> = {
  ...KYC_TIER_CAMEL_ENUM,
  'tier-5-non-eea-national': ZorviKycTierEnum.TIER_5,
}

export const ZorviKycTierToSumsubLevelNameMap: Record<ZorviKycTierEnum, `${SumsubKycLevelNameEnum}`> =
  KYC_TIER_ENUM

/** The reason for the identity check. A check for a card asks for more data. */
export enum KYC_FLOW_ENUMS {
  REGULAR = 'REGULAR',
  WEB3_CARD = 'WEB3_CARD',
}

export interface KycAddress {
  /** Alpha-3 code. */
  country?: string
  postCode?: string
  town?: string
  street?: string
  state?: string
  subStreet?: string
}

export interface KycPersonalInfo {
  firstName?: string
  lastName?: string
  /** "YYYY-MM-DD" */
  dob?: string
  /** Alpha-3 code. */
  nationality?: string
  /** The alpha-3 code of the country of residence. */
  country?: string
  addresses?: KycAddress[]
  /** The name of a country, not its code. */
  placeOfBirth?: string
  tin?: string
  gender?: 'M' | 'F'
}

export type KycEditableSection = 'PERSONAL_DETAILS' | 'ADDRESS' | 'TAX'

export interface UserKycInfo {
  status?: `${KYC_STATUS_ENUM}`
  /** The tier that the user has, or is being verified for. */
  kycTier?: `${ZorviKycTierEnum}`
  /** The app uses it only at TIER_5. */
  providerLevelName?: `${SumsubKycLevelNameEnum}`
  user?: { id?: string; email?: string; phoneNumber?: string }
  /** Data that the user has submitted and that isn't verified yet. */
  stagedData?: { info?: KycPersonalInfo; fixedInfo?: KycPersonalInfo }
  verifiedData?: { info?: KycPersonalInfo; review?: { levelName?: `${SumsubKycLevelNameEnum}` } }
  editable?: KycEditableSection[]
}

/** The data that the forms collect before an identity check. Has no address if the backend already knows the person. */
export interface CollectedKycInfo {
  firstName: string
  lastName: string
  dob: string
  /** Alpha-3 codes. */
  country: string
  nationality: string
  street?: string
  city?: string
  state?: string
  postCode?: string
}

interface KycAllowance {
  perMonth?: number | null
}

export type KycAllowances = Partial<
  Record<ZorviKycTierEnum, { bankOnRamp?: KycAllowance; cardOnRamp?: KycAllowance }>
>

export interface KycLevelChangeResult {
  externalUserId?: string
  /** The level to verify next. */
  review?: { levelName?: string }
  stagedData?: { fixedInfo?: { nationality?: string } }
}

/**
 * The personal data to show: the verified data, or the submitted data if nothing is verified yet. Older versions of the
 * app stored null for missing data.
 */
export const shownPersonalInfo = (kyc?: UserKycInfo | null): KycPersonalInfo | undefined =>
  kyc?.verifiedData?.info ?? kyc?.stagedData?.info ?? kyc?.stagedData?.fixedInfo ?? undefined
