import { KYC_STATUS_ENUM, type UserKycInfo } from '@/features/customer/identity/kycModel'

type Tint = 'yellow-80' | 'green-80' | 'blue-80'

/**
 * The card about the identity check on the home screen. Gradients have hex colours, all other colours are palette keys.
 */
export interface KycBannerContent {
  icon: Tint
  title: string
  subtitle: string
  actionText: string
  gradientColors?: [string, string]
  color?: Tint
  subColor?: 'green-50' | 'blue-50'
  backgroundColor?: 'green-5' | 'blue-5'
}

const inReview: KycBannerContent = {
  icon: 'blue-80',
  title: 'Verifying your identity...',
  subtitle: "We will notify you when it's done",
  actionText: 'In review',
  gradientColors: ['#E8F1FF', '#F7FAFF'],
  color: 'blue-80',
  subColor: 'blue-50',
  backgroundColor: 'blue-5',
}

const unverifiedBanner = (title: string, subtitle: string, actionText: string): KycBannerContent => ({
  icon: 'yellow-80',
  title,
  subtitle,
  actionText,
})

const finishBanner = (subtitle: string) => unverifiedBanner('Finish your verification', subtitle, 'Required')

export const NOTIFICATION_MAPPED_DATA: Record<KYC_STATUS_ENUM, KycBannerContent> = {
  CREATED: unverifiedBanner('Verify your identity', 'It should only take a couple of minutes', 'Required'),
  VERIFIED: {
    icon: 'green-80',
    title: 'Verified and ready',
    subtitle: 'Nothing left to do',
    actionText: 'Verified',
    gradientColors: ['#E8FFEB', '#F5FFF6'],
    color: 'green-80',
    subColor: 'green-50',
    backgroundColor: 'green-5',
  },
  FAILED: unverifiedBanner("We couldn't verify you", "We're sorry for the incovenience", 'Not verified'),
  ADDITIONAL_INFO: unverifiedBanner(
    'We need a bit more info',
    'It should only take a couple of minutes',
    'Retry',
  ),
  RETRY: unverifiedBanner('Retry verification', 'It should only take a couple of minutes', 'Retry'),
  IN_REVIEW: inReview,
  ON_HOLD: inReview,
  QUEUED: inReview,
}

export const NOTIFICATION_MAPPED_EDGE_CASES_DATA: Partial<Record<string, KycBannerContent>> = {
  TIER3_CREATED: finishBanner('By quickly proving your address'),
  TIER4_CREATED: finishBanner('By quickly proving your income'),
  TIER5_CREATED: finishBanner('By telling us about your income'),
  TIER5_VERIFIED: inReview,
}

/**
 * The card for a KYC record. If the status is missing or new to this version of the app, the check counts as not
 * started.
 */
export function kycBanner(kyc?: UserKycInfo | null): KycBannerContent {
  const edge = `${kyc?.kycTier?.replace('_', '')}_${kyc?.status}`
  return (
    NOTIFICATION_MAPPED_EDGE_CASES_DATA[edge] ??
    NOTIFICATION_MAPPED_DATA[kyc?.status ?? KYC_STATUS_ENUM.CREATED] ??
    NOTIFICATION_MAPPED_DATA.CREATED
  )
}
