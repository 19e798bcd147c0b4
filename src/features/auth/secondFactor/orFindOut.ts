import { isUnanswered, type ApiError } from '@/services/api/apiError'

/**
 * The answer to a request. Where it was lost, `findOut` gives what it would have said, or fails with what the customer
 * has to know.
 */
export async function orFindOut<Data>(answer: Promise<Data>, findOut?: () => Promise<Data>): Promise<Data> {
  try {
    return await answer
  } catch (error) {
    const isDemand = (error as ApiError).isTwoFactorAuthGenericFlow
    if (!findOut || isDemand || !isUnanswered(error)) throw error
    return findOut()
  }
}
