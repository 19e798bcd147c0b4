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
  /** Called with the response to the retry, as if the first attempt had succeeded. */
  onSuccessHandler?: (data: Data) => unknown
  /** Called for an error without a demand for a second factor, or with an unknown one. */
  onErrorHandler?: (error: ApiError) => unknown
  /**
   * Called before the screen for the second factor opens, with its id. Return false to keep it closed. No callback runs
   * if the customer leaves that screen.
   */
  onSecondFactorDemanded?: (screenId: string) => unknown
  /** Called when the request is sent again with a second factor. */
  onSecondFactorGiven?: () => unknown
  /** Finds out whether the retry succeeded if its response was lost. */
  lookUpOutcome?: () => Promise<Data>
  /** Called if the retry fails, so that the caller can end its loading state. Return false to show no error message. */
  onTwoFactorAuthErrorHandler?: (error: unknown) => unknown
}

/**
 * The callbacks for the screens that ask for the second factor. Each promise settles with the request that it sends.
 */
export interface SecondFactorActions {
  onCodeEntered: (code: string) => Promise<void>
  onTokenReceived: (token: string) => Promise<void>
  /** Requests a new email, and returns whether the server has sent one. */
  onResendCode: () => Promise<boolean>
}

/** After a PIN change, updates the PIN that the device stores for biometric logins. */
function finishPinChange({ reqData, twoFactorAuthGenericType }: ApiError, screenId: string) {
  const { oldPin, newPin } = reqData
  if (!oldPin || typeof newPin !== 'string' || !storedLogin.pin()) return
  storedLogin.setPin(newPin)
  closeCodePage(screenId)
  closePinPages(twoFactorAuthGenericType)
}

function createActions<Data>(request: GuardedRequest<Data>, screenId: string): SecondFactorActions {
  const { error: refusal, onSuccessHandler, onSecondFactorGiven, onTwoFactorAuthErrorHandler } = request
  const type = refusal.twoFactorAuthGenericType!
  const retry = createRetryGuard((factor?: Record<string, string>) => {
    if (factor) onSecondFactorGiven?.()
    const response = retryRequest(refusal, factor && { [HEADERS.TWO_FACTOR_TYPE]: type, ...factor })
    return recoverLostResponse(response, factor && request.lookUpOutcome)
  })

  async function succeed(data: unknown) {
    try {
      await onSuccessHandler?.(data as Data)
      finishPinChange(refusal, screenId)
    } catch (error) {
      logger.error('Error in handleTwoFactorAuthGenericFlows', { error })
    }
  }

  async function confirm(factor: Record<string, string>) {
    const result = await retry(factor)
    if (result.outcome === 'succeeded') await succeed(result.data)
    if (result.outcome !== 'failed') return
    if (onTwoFactorAuthErrorHandler?.(result.error) !== false) showError(result.error)
  }

  return {
    onCodeEntered: code => confirm({ [HEADERS.TWO_FACTOR_CODE]: code }),
    onTokenReceived: token => confirm({ [HEADERS.TWO_FACTOR_TOKEN]: token }),
    async onResendCode() {
      // Sends the request without a second factor. The server refuses it again, and sends an email with each refusal.
      const result = await retry(undefined)
      if (result.outcome === 'succeeded') await succeed(result.data)
      if (result.outcome !== 'failed') return false
      const isRefusedAgain = Boolean((result.error as ApiError).isTwoFactorAuthGenericFlow)
      if (!isRefusedAgain) showError(result.error)
      return isRefusedAgain
    },
  }
}

/**
 * Counts the requests that needed a second factor. Each one gets its own id, and with it its own screen, even if the
 * screen of another request is already open.
 */
let demands = 0

/**
 * Handles a refused request for which the server demands a second factor: asks the customer for it, sends the request
 * again with it, and passes the new response to the success handler.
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

const utilities = { handleTwoFactorAuthGenericFlows }

/** For mutation units. */
export const useHandleTwoFactorAuthGenericFlows = () => utilities
