import { hasNoResponse, type ApiError } from '@/services/api/apiError'

/**
 * The answer to a request. Where it was lost, `findOut` gives what it would have said, or fails with what the customer
 * has to know.
 */
export async function recoverLostResponse<Data>(
  answer: Promise<Data>,
  lookUpOutcome?: () => Promise<Data>,
): Promise<Data> {
  try {
    return await answer
  } catch (error) {
    const isDemand = (error as ApiError).isTwoFactorAuthGenericFlow
    if (!lookUpOutcome || isDemand || !hasNoResponse(error)) throw error
    return lookUpOutcome()
  }
}
