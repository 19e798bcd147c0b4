import type { ApiError } from '@/services/api/apiError'
import { HEADERS } from '@/services/api/zorviApi'
import { logger } from '@/services/log/logger'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { TWO_FA_GENERIC_FLOW_ENUM, VERIFY_EMAIL_FLOW_ENUM } from '../authModel'
import { storedLogin } from '../login/storedLogin'
import { closeCodePage, closePinPages } from './closeCodePage'
import { recoverLostResponse } from './recoverLostResponse'
import { createRetryGuard } from './createRetryGuard'
import { retryRequest } from './retryRequest'

interface GuardedRequest<Data> {
  error: ApiError
  /** Receives the answer of the repeated request as if the first attempt had succeeded. */
  onSuccessHandler?: (data: Data) => unknown
  /** For a failure that demands no second factor, or one that is not handled here. */
  onErrorHandler?: (error: ApiError) => unknown
  /**
   * Runs when the customer is about to be asked for the factor, on the screen of that id. An answer of false keeps
   * that from opening. Leaving it without a factor reports nothing.
   */
  onSecondFactorDemanded?: (screenId: string) => unknown
  /** Runs when the request goes out again with a factor. */
  onSecondFactorGiven?: () => unknown
  /** Stands in for the answer of the repeated request when that was lost. */
  lookUpOutcome?: () => Promise<Data>
  /** Runs when the repeated request fails, so that the caller is not busy for ever; false keeps that from being told. */
  onTwoFactorAuthErrorHandler?: (error: unknown) => unknown
}

/** What the screens that take the factor are opened with. Each promise ends with the request it sends. */
export interface SecondFactorActions {
  onCodeEntered: (code: string) => Promise<void>
  onTokenReceived: (token: string) => Promise<void>
  /** Asks the server for a new mail; tells whether one is on its way. */
  onResendCode: () => Promise<boolean>
}

/** The PIN that the device keeps for biometric logins follows a changed one. */
function followPinChange({ reqData, twoFactorAuthGenericType }: ApiError, screenId: string) {
  const { oldPin, newPin } = reqData
  if (!oldPin || typeof newPin !== 'string' || !storedLogin.pin()) return
  storedLogin.setPin(newPin)
  closeCodePage(screenId)
  closePinPages(twoFactorAuthGenericType)
}

function createActions<Data>(request: GuardedRequest<Data>, screenId: string): SecondFactorActions {
  const { error: refusal, onSuccessHandler, onSecondFactorGiven, onTwoFactorAuthErrorHandler } = request
  const type = refusal.twoFactorAuthGenericType!
  const repeat = createRetryGuard((factor?: Record<string, string>) => {
    if (factor) onSecondFactorGiven?.()
    const answer = retryRequest(refusal, factor && { [HEADERS.TWO_FACTOR_TYPE]: type, ...factor })
    return recoverLostResponse(answer, factor && request.lookUpOutcome)
  })

  async function succeed(data: unknown) {
    try {
      await onSuccessHandler?.(data as Data)
      followPinChange(refusal, screenId)
    } catch (error) {
      logger.error('Error in handleTwoFactorAuthGenericFlows', { error })
    }
  }

  async function confirm(factor: Record<string, string>) {
    const result = await repeat(factor)
    if (result.outcome === 'succeeded') await succeed(result.data)
    if (result.outcome !== 'failed') return
    if (onTwoFactorAuthErrorHandler?.(result.error) !== false) showError(result.error)
  }

  return {
    onCodeEntered: code => confirm({ [HEADERS.TWO_FACTOR_CODE]: code }),
    onTokenReceived: token => confirm({ [HEADERS.TWO_FACTOR_TOKEN]: token }),
    async onResendCode() {
      // The same request without a factor is refused again, and each refusal brings a mail.
      const result = await repeat(undefined)
      if (result.outcome === 'succeeded') await succeed(result.data)
      if (result.outcome !== 'failed') return false
      const isRefusedAgain = Boolean((result.error as ApiError).isTwoFactorAuthGenericFlow)
      if (!isRefusedAgain) showError(result.error)
      return isRefusedAgain
    },
  }
}

/** Counts the demands: each opens a screen of its own, also over that of another request. */
let demands = 0

/**
 * Takes the failure of a request that the server may guard: asks the customer for the second factor, sends
 * the request again with it, and hands the new answer to the success handler.
 */
export function handleTwoFactorAuthGenericFlows<Data>(request: GuardedRequest<Data>) {
  const { error, onErrorHandler, onSecondFactorDemanded } = request
  const kind = error?.isTwoFactorAuthGenericFlow && error.twoFactorAuthGenericType

  if (kind === TWO_FA_GENERIC_FLOW_ENUM.PIN_CODE) {
    const id = `request ${++demands}`
    if (onSecondFactorDemanded?.(id) === false) return
    const { onCodeEntered } = createActions(request, id)
    navigate(ROUTES.TWO_FACTOR_AUTH_PIN_CODE, { id, onCodeEntered })
  } else if (kind === TWO_FA_GENERIC_FLOW_ENUM.EMAIL) {
    const id = `request ${++demands}`
    if (onSecondFactorDemanded?.(id) === false) return
    navigate(ROUTES.VerifyEmail, {
      id,
      flow: VERIFY_EMAIL_FLOW_ENUM['2FA_GENERIC'],
      ...createActions(request, id),
    })
  } else {
    onErrorHandler?.(error)
  }
}
