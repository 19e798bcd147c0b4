import { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/** What the customer came for. A link may open a screen without saying so. */
export const useKycFlow = (): KYC_FLOW_ENUMS =>
  useRouteParams<'KYC_EXPLANATION'>().flow === KYC_FLOW_ENUMS.WEB3_CARD
    ? KYC_FLOW_ENUMS.WEB3_CARD
    : KYC_FLOW_ENUMS.REGULAR
