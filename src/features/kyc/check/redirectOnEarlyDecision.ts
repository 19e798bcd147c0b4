import { KYC_STATUS_ENUM, ZorviKycTierEnum, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'

/**
 * The backend may decide before any document was checked: it refuses the person, or leaves them the
 * self-custody tier. Both end the flow for good, with the home below: the wallet is still the customer's. Tells
 * whether it was so.
 */
export function redirectOnEarlyDecision({ status, kycTier }: UserKycInfo): boolean {
  const isRefused = status === KYC_STATUS_ENUM.FAILED
  const isSelfCustody = kycTier === ZorviKycTierEnum.TIER_0 && status === KYC_STATUS_ENUM.VERIFIED
  if (isRefused) reset({ name: ROUTES.Main }, { name: ROUTES.KYC_PROCESSING })
  else if (isSelfCustody) reset({ name: ROUTES.Main }, { name: ROUTES.FEATURE_RESTRICTION })
  return isRefused || isSelfCustody
}
