import { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'

/**
 * Starts the identity check for the card if the customer can have one, because it unlocks the most. Otherwise starts
 * the regular one.
 */
export function useGoToKycForm() {
  const { isCardFeatureAllowed } = useKycGuard()
  const flow = isCardFeatureAllowed ? KYC_FLOW_ENUMS.WEB3_CARD : KYC_FLOW_ENUMS.REGULAR
  return () => navigate(ROUTES.BASIC_INFO, { flow })
}
