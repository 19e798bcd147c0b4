import { hasNoResponse, type ApiError } from '@/services/api/apiError'

/**
 * Returns the response to a request. If it was lost, `lookUpOutcome` finds out what it would have been, or throws an
 * error with a message for the customer.
 */
export async function recoverLostResponse<Data>(
  response: Promise<Data>,
  lookUpOutcome?: () => Promise<Data>,
): Promise<Data> {
  try {
    return await response
  } catch (error) {
    const isDemand = (error as ApiError).isTwoFactorAuthGenericFlow
    if (!lookUpOutcome || isDemand || !hasNoResponse(error)) throw error
    return lookUpOutcome()
  }
}
