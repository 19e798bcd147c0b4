import { useFocusEffect } from '@react-navigation/native'
import { useEffect } from 'react'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import {
  cardKycStatus,
  isCardOnboardingRefused,
  isUserOnboardingToCards,
} from '@/features/customer/cards/cardVerification'
import { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { onHardwareBack } from '@/platform/hardwareBack'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { goHome } from '@/services/navigation/goHome'
import { navigate, reset } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { popUntil, routeExistsInStack } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { useKycGuard } from '../useKycGuard'
import { kycResultPages, unknownResult, type KycProcessingPage } from './kycResultPages'
import { applicantOf, refreshVerification, startIdentityCheck, toWaitingPage } from './startIdentityCheck'
import { isReviewPending, useVerificationPolling } from './useVerificationPolling'

/**
 * The page asks the customer to start or repeat the check. The customer may have done so already, because the service
 * that checks the documents can report late.
 */
const ASKING: unknown[] = [KYC_STATUS_ENUM.CREATED, KYC_STATUS_ENUM.RETRY, KYC_STATUS_ENUM.ADDITIONAL_INFO]

/**
 * Goes back to the top-up that was waiting for the identity check. If there is none, opens the choice of top-up
 * methods.
 */
function toTopUp() {
  if (routeExistsInStack({ routeName: ROUTES.OrderSummary })) {
    void popUntil({ targetRouteName: ROUTES.OrderSummary })
  } else {
    reset({ name: ROUTES.Main }, { name: ROUTES.MAGIC_WALLET_TOPUP })
  }
}

/**
 * This page can be the only one in the stack. "Back" then opens the home screen, because the customer can still use the
 * wallet.
 */
const goHomeFromLastPage = () =>
  onHardwareBack(() => {
    if (navigationRef.canGoBack()) return false
    goHome()
    return true
  })

/** The result page for the customer's current status. It changes when the status changes. */
export function useKycProcessing(): KycProcessingPage {
  const kyc = useKycStore.use.userKycInfo()
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  const { isFeatureAllowed } = useKycGuard()
  useEffect(refreshVerification, [])
  useFocusEffect(goHomeFromLastPage)

  // A customer whose card was refused has no card review to wait for.
  const isCardUser = isUserOnboardingToCards(kyc, cardStatus) && !isCardOnboardingRefused(cardStatus)
  const pages = kycResultPages(isCardUser, {
    repeatCheck: () => void startIdentityCheck(applicantOf(kyc), { onSubmitted: toWaitingPage }),
    getCard: () => navigate(ROUTES.CARD_STORIES),
    addMoney: () => isFeatureAllowed({ flagName: FEATURE_FLAGS.app_enable_buy_flow, callback: toTopUp }),
  })
  const status = isCardUser ? cardKycStatus(kyc, cardStatus) : kyc?.status
  useVerificationPolling(isReviewPending(status) || ASKING.includes(status))
  return (status && pages[status]) ?? unknownResult
}
