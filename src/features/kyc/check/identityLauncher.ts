import { generateSumSubToken } from '@/features/customer/identity/kycApi'
import { KYC_TIER_ENUM, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { buildIdentityCheck, IDENTITY_CHECK_DISMISSED } from '@/platform/identityCheck'
import type { IdentityCheck } from '@/platform/identityCheck/contract'
import { logger } from '@/services/log/logger'
import { showError } from '@/services/messageSheet/showError'
import { lock } from '@/services/session/lock'
import { askPinOnReturn, skipPinOnReturn } from '@/services/session/pinOnReturn'

export interface SumSubLaunchOptions {
  /** The id by which the vendor knows the person. */
  userId: string
  /** The vendor's name of the level to verify. */
  levelName?: string
  /** Everything was submitted. */
  onPending: () => void
  onClosed: () => void
  /** Alpha-3 code: documents of this country are offered first. */
  nationality?: string
  /** Asked once the check could open: nobody who went elsewhere meanwhile is shown a check. */
  isAwaited?: () => boolean
}

const CLOSED_MESSAGES = [IDENTITY_CHECK_DISMISSED, 'msdk:dismiss']

/** The app comes back to the front a moment after the check has closed. */
const BACK_WITHIN = 2000

let resuming: ReturnType<typeof setTimeout> | undefined

function resumePinSoon() {
  clearTimeout(resuming)
  resuming = setTimeout(askPinOnReturn, BACK_WITHIN)
}

/** While the check is open, a return to the app asks for no PIN. */
function suspendPin() {
  clearTimeout(resuming)
  skipPinOnReturn()
}

/** The level to verify for a record; nothing when the record names no tier. */
export const retrieveProviderLevelName = ({ kycTier, providerLevelName }: UserKycInfo) =>
  kycTier === 'TIER_5' ? providerLevelName : kycTier && KYC_TIER_ENUM[kycTier]

async function launch(check: IdentityCheck) {
  try {
    logger.info(`SumSub SDK State: ${JSON.stringify(await check.launch())}`)
  } catch (err) {
    askPinOnReturn()
    logger.error(`SumSub SDK Error: ${JSON.stringify(err)}`)
    void logger.recordError({
      error: new Error('Error launching SumSub SDK'),
      tag: 'SUMSUB-SDK-ERROR',
      extras: { err },
    })
    showError(err)
  }
}

export const sumSubSdkLauncher = {
  /** Shows the identity check over the app. Done when it is up; rejects when the server gives no access to it. */
  async init({ userId, levelName, onPending, onClosed, nationality = '', isAwaited }: SumSubLaunchOptions) {
    const getToken = () => generateSumSubToken({ externalUserId: userId, levelName })
    const { token } = await getToken()
    // Nothing is submitted over a PIN screen: a check that is ready opens after the right PIN.
    await lock.pinEntered()
    if (isAwaited && !isAwaited()) return
    suspendPin()

    const check: IdentityCheck = buildIdentityCheck({
      accessToken: token,
      onTokenExpired: async () => (await getToken()).token,
      onStatusChanged({ prevStatus, newStatus }) {
        logger.info(`onStatusChanged: [${prevStatus}] => [${newStatus}]`)
        if (newStatus !== 'Pending') return
        onPending()
        resumePinSoon()
        check.dismiss()
      },
      onLog(event) {
        logger.info('onLog: [Idensic] ', { event })
        if (!CLOSED_MESSAGES.includes(event.message)) return
        onClosed()
        resumePinSoon()
      },
      debug: true,
      locale: 'en',
      preferredDocuments: { IDENTITY: { country: nationality } },
    })
    void launch(check)
  },
}
