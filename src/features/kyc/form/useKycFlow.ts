import { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/**
 * Whether the customer is verified for the card. A link can open a screen without this parameter, so the default is
 * `REGULAR`.
 */
export const useKycFlow = (): KYC_FLOW_ENUMS =>
  useRouteParams<'KYC_EXPLANATION'>().flow === KYC_FLOW_ENUMS.WEB3_CARD
    ? KYC_FLOW_ENUMS.WEB3_CARD
    : KYC_FLOW_ENUMS.REGULAR
