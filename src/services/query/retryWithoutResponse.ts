import { hasNoResponse, type ApiError } from '@/services/api/apiError'

const RETRIES = 3

/** For a request whose refusal the customer waits for: only one without an answer is sent again. */
export const retryWithoutResponse = (failures: number, error: ApiError) =>
  failures < RETRIES && hasNoResponse(error)
