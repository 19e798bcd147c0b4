import type { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import {
  SumsubKycLevelNameEnum,
  SumsubLevelNameToZorviKycTierMap,
  type KYC_STATUS_ENUM,
  type KycPersonalInfo,
  type UserKycInfo,
} from '@/features/customer/identity/kycModel'
import { countries } from '../core/countries'
import type { Account, KycCheck } from '../core/state'

type Status = `${KYC_STATUS_ENUM}`
export type LevelName = `${SumsubKycLevelNameEnum}`

const REVIEW_TAKES = 4000
/** The card has a review of its own, which ends this much later than the identity check. */
const CARD_REVIEW_TAKES = 3000

/**
 * Whether the account's e-mail address has this tag, like "retry" in "ana+retry@example.com". Tags decide how the
 * checks end.
 */
const emailHasTag = (account: Account, tag: string) => account.email.split('@')[0]!.split('+').includes(tag)

const isFirstSubmission = (check: KycCheck) => check.submissions < 2

function ending(account: Account, check: KycCheck): Status {
  if (emailHasTag(account, 'refused') || emailHasTag(account, 'blocked')) return 'FAILED'
  if (emailHasTag(account, 'on-hold')) return 'ON_HOLD'
  if (emailHasTag(account, 'retry') && isFirstSubmission(check)) return 'RETRY'
  if (emailHasTag(account, 'more-info') && isFirstSubmission(check)) return 'ADDITIONAL_INFO'
  return 'VERIFIED'
}

function statusOf(account: Account, check: KycCheck, now: number): Status {
  if (check.stays) return check.stays
  if (check.submittedAt === undefined) return 'CREATED'
  return now < check.submittedAt + REVIEW_TAKES ? 'IN_REVIEW' : ending(account, check)
}

/** The customer's KYC record as the backend sends it, or null before the first check. */
export function kycRecord(account: Account, now: number): UserKycInfo | null {
  const { kyc, id, email, phoneNumber } = account
  if (!kyc) return null
  const status = statusOf(account, kyc, now)
  const passed = status === 'VERIFIED' ? { levelName: kyc.levelName, info: kyc.info } : kyc.passed
  return {
    status,
    kycTier: kyc.tier,
    providerLevelName: kyc.levelName as LevelName,
    user: { id, email, phoneNumber },
    stagedData: { fixedInfo: kyc.info },
    ...(passed && {
      verifiedData: { info: passed.info, review: { levelName: passed.levelName as LevelName } },
    }),
    editable: kyc.editable ?? ['PERSONAL_DETAILS', 'ADDRESS', 'TAX'],
  }
}

/** Keeps the known address if the new one has no street. */
function mergeInfo(known: KycPersonalInfo = {}, { addresses, ...info }: KycPersonalInfo): KycPersonalInfo {
  return { ...known, ...info, addresses: addresses?.[0]?.street ? addresses : known.addresses }
}

/** Starts a check for a level. The data that an earlier check verified is kept. */
export function startCheck(account: Account, levelName: LevelName, info: KycPersonalInfo, now: number) {
  const before = kycRecord(account, now)?.verifiedData
  account.kyc = {
    tier: SumsubLevelNameToZorviKycTierMap[levelName],
    levelName,
    info: mergeInfo(account.kyc?.info, info),
    submissions: 0,
    ...(before?.info && { passed: { levelName: before.review?.levelName ?? levelName, info: before.info } }),
  }
}

/**
 * The first check of an account. For some e-mail addresses it ends at once: with the self-custody tier, or refused.
 */
export function startFirstCheck(account: Account, info: KycPersonalInfo, now: number) {
  const isLowTier = emailHasTag(account, 'low-tier')
  startCheck(account, isLowTier ? 'tier-0' : 'tier-2', info, now)
  if (isLowTier || emailHasTag(account, 'blocked')) submitCheck(account, now - REVIEW_TAKES)
}

export function submitCheck(account: Account, now: number) {
  if (!account.kyc) startCheck(account, 'tier-2', {}, now)
  const check = account.kyc!
  if (['IN_REVIEW', 'VERIFIED'].includes(statusOf(account, check, now))) return
  check.submittedAt = now
  check.submissions += 1
}

export function editInfo(account: Account, info: KycPersonalInfo) {
  account.kyc ??= { tier: 'TIER_2', levelName: 'tier-2', info: {}, submissions: 0 }
  account.kyc.info = { ...account.kyc.info, ...info }
}

/** Nationals of countries outside the EEA, Switzerland and the United Kingdom have a card level of their own. */
export function cardLevelOf(nationality?: string): LevelName {
  const isEuropean = countries.some(({ a3_code, is_eea_ch_uk }) => a3_code === nationality && is_eea_ch_uk)
  return isEuropean ? 'tier-5' : 'tier-5-non-eea-national'
}

const CARD_STATUS_BY_CHECK: Record<Status, `${CARD_ONBOARDING_STATUS}`> = {
  CREATED: 'STARTED',
  IN_REVIEW: 'IN_REVIEW',
  ON_HOLD: 'IN_REVIEW',
  QUEUED: 'IN_REVIEW',
  VERIFIED: 'APPROVED',
  FAILED: 'REJECTED',
  RETRY: 'RETRY',
  ADDITIONAL_INFO: 'RETRY',
}

export function cardOnboardingOf(account: Account, now: number): `${CARD_ONBOARDING_STATUS}` {
  const { kyc } = account
  if (kyc?.tier === 'TIER_0') return 'NOT_ALLOWED'
  if (kyc?.tier !== 'TIER_5') return 'NOT_STARTED'
  const status = statusOf(account, kyc, now)
  if (status !== 'VERIFIED') return CARD_STATUS_BY_CHECK[status]
  if (now < kyc.submittedAt! + REVIEW_TAKES + CARD_REVIEW_TAKES) return 'IN_REVIEW'
  return emailHasTag(account, 'no-card') ? 'REJECTED' : 'APPROVED'
}
