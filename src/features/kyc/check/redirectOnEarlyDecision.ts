import { KYC_STATUS_ENUM, ZorviKycTierEnum, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'

/**
 * The backend may decide before it has checked any document: it refuses the customer, or gives them only the
 * self-custody tier. Both end the verification. The home screen stays below the result page, because the customer can
 * still use the wallet. Returns whether it redirected.
 */
export function redirectOnEarlyDecision({ status, kycTier }: UserKycInfo): boolean {
  const isRefused = status === KYC_STATUS_ENUM.FAILED
  const isSelfCustody = kycTier === ZorviKycTierEnum.TIER_0 && status === KYC_STATUS_ENUM.VERIFIED
  if (isRefused) reset({ name: ROUTES.Main }, { name: ROUTES.KYC_PROCESSING })
  else if (isSelfCustody) reset({ name: ROUTES.Main }, { name: ROUTES.FEATURE_RESTRICTION })
  return isRefused || isSelfCustody
}
