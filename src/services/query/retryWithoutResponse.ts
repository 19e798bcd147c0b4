import { hasNoResponse, type ApiError } from '@/services/api/apiError'

const RETRIES = 3

/**
 * The `retry` option for a request that the user waits for. An error of the backend is shown at once. The request is
 * sent again only if the backend didn't respond.
 */
export const retryWithoutResponse = (failures: number, error: ApiError) =>
  failures < RETRIES && hasNoResponse(error)
