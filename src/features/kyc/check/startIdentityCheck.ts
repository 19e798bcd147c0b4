import { useRoute } from '@react-navigation/native'
import { create } from 'zustand'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import type { FetchOptions } from '@/services/query/createDedupedFetch'
import { showError } from '@/services/messageSheet/showError'
import { replace } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { ROUTES } from '@/services/navigation/routes'
import { retrieveProviderLevelName, sumSubSdkLauncher } from './identityLauncher'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'

/** Whom the vendor is to verify, and for which level. */
interface Applicant {
  userId?: string
  levelName?: string
  nationality?: string
}

interface WayOn {
  /** Everything was submitted. The check closes by itself. */
  onSubmitted?: () => void
  /** The customer closed the check before that. */
  onAbandoned?: () => void
}

export const applicantOf = (kyc: UserKycInfo | null): Applicant => ({
  userId: kyc?.user?.id,
  levelName: kyc ? retrieveProviderLevelName(kyc) : undefined,
  nationality: kyc?.stagedData?.fixedInfo?.nationality,
})

/** Asks how the customer stands now, with the identity check and with the card. */
export function refreshVerification(how?: FetchOptions) {
  void useKycStore.getState().fetchKycInfo(how)
  void useCardOnboardingStore.getState().fetchCardOnboardingStatus(how)
}

export const toWaitingPage = () => replace(ROUTES.VerifyingIdentity)

/** The newest start, until its check is up. An older one that still waits for access opens nothing. */
const useOpening = create<{ start?: { page?: string } }>(() => ({}))

/** While the server is asked for access, the pressed button shows that something happens. */
export function useIsCheckOpening() {
  const { key } = useRoute()
  return useOpening(({ start }) => start?.page === key)
}

/** Opens the identity check above the screen. However it ends, the records are fetched again. */
export async function startIdentityCheck(applicant: Applicant, { onSubmitted, onAbandoned }: WayOn = {}) {
  const { userId, ...level } = applicant
  if (!userId) return showError(undefined)

  const start = { page: pageUnderLogin()?.key }
  useOpening.setState({ start })
  const isNewest = () => useOpening.getState().start === start
  // Also a link can lead to another page while the check is up.
  const isPageInFront = () => pageUnderLogin()?.key === start.page
  const isAwaited = () => isNewest() && isPageInFront()
  let isSubmitted = false
  try {
    await sumSubSdkLauncher.init({
      userId,
      ...level,
      isAwaited,
      onPending() {
        isSubmitted = true
        if (isPageInFront()) onSubmitted?.()
      },
      onClosed() {
        refreshVerification()
        if (!isSubmitted && isPageInFront()) onAbandoned?.()
      },
    })
  } catch (error) {
    if (isAwaited()) showError(error)
  } finally {
    if (isNewest()) useOpening.setState({ start: undefined })
  }
}
