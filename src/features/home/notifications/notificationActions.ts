import { applicantOf, startIdentityCheck } from '@/features/kyc/check/startIdentityCheck'
import { KYC_FLOW_ENUMS, KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useNotificationStore } from './notificationStore'
import { AUTO_FILL_OPTIONS_KEYS } from './notificationCards'

function onNotificationsPress() {
  const { userKycInfo: kyc } = useKycStore.getState()
  const isTier5 = kyc?.kycTier === 'TIER_5'
  if (kyc?.status === KYC_STATUS_ENUM.CREATED) {
    return void startIdentityCheck(applicantOf(kyc), {
      onSubmitted: () => navigate(ROUTES.VerifyingIdentity),
    })
  }
  if (kyc?.status || isTier5) return navigate(ROUTES.KYC_PROCESSING)
  navigate(ROUTES.BASIC_INFO, { flow: KYC_FLOW_ENUMS.REGULAR })
}

const steps: Record<AUTO_FILL_OPTIONS_KEYS, () => void> = {
  [AUTO_FILL_OPTIONS_KEYS.KYC]: onNotificationsPress,
  [AUTO_FILL_OPTIONS_KEYS.CARD]: () => navigate(ROUTES.CARD_STORIES),
  [AUTO_FILL_OPTIONS_KEYS.MONEY]: () => navigate(ROUTES.MAGIC_WALLET_TOPUP),
  [AUTO_FILL_OPTIONS_KEYS.BACKUP]: () => navigate(ROUTES.MAGIC_WALLET_CLOUD_BACKUP),
}

/** Handles a press on a card: collapses the stack and opens the card's screen. */
export function openNotification(key: AUTO_FILL_OPTIONS_KEYS) {
  useNotificationStore.getState().setDropdownExpanded(false)
  steps[key]()
}
