/** What every failed request of the API client rejects with. */
export interface ApiError {
  errorMessage?: string
  /** The server's own text for the user. */
  message?: string
  internalErrorCode?: number
  /** The body that was sent, an empty record when it was none or no JSON. */
  reqData: Record<string, unknown>
  /** Missing when no answer arrived. */
  statusCode?: number
  /** Set when the server asks for a second factor before it does what was asked. */
  isTwoFactorAuthGenericFlow?: true
  twoFactorAuthGenericType?: string
  failedConfig?: FailedConfig
  [serverField: string]: unknown
}

/** What it takes to send a refused request again. */
interface FailedConfig {
  baseUrl?: string
  url: string
  method: string
  data?: string
  headers: Record<string, string>
}

/** Whoever answers so has not heard from the one behind it, and cannot tell what was done there. */
const GATEWAY_FAILURES = [502, 503, 504]

/**
 * The request may have been carried out all the same: it was sent and failed without the backend's own record of
 * an error. What was refused on the device was never sent.
 */
export function hasNoResponse(error: unknown): boolean {
  const { reqData, statusCode = 0, message, internalErrorCode } = (error ?? {}) as Partial<ApiError>
  const hasRecord = message !== undefined || internalErrorCode !== undefined
  return reqData !== undefined && (!hasRecord || GATEWAY_FAILURES.includes(statusCode))
}
