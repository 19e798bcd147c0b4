/** What every failed request of the API client rejects with. */
export interface ApiError {
  errorMessage?: string
  /** The server's own text for the user. */
  message?: string
  internalErrorCode?: number
  /** The request body; an empty object if there was none, or if it was not JSON. */
  reqData: Record<string, unknown>
  /** Missing if there was no response. */
  statusCode?: number
  /** Set if the server requires a second factor for this request. */
  isTwoFactorAuthGenericFlow?: true
  twoFactorAuthGenericType?: string
  failedConfig?: FailedConfig
  [serverField: string]: unknown
}

/** The data for sending the request again, with the second factor. */
interface FailedConfig {
  baseUrl?: string
  url: string
  method: string
  data?: string
  headers: Record<string, string>
}

/** A gateway sends these when the backend behind it doesn't respond. The backend may have carried out the request. */
const GATEWAY_FAILURES = [502, 503, 504]

/**
 * Whether a request failed without a response of the backend itself. The backend may have carried it out all the same,
 * so don't treat this as a refusal: a payment could be sent twice. False for an error that the app threw before it sent
 * anything.
 */
export function hasNoResponse(error: unknown): boolean {
  const { reqData, statusCode = 0, message, internalErrorCode } = (error ?? {}) as Partial<ApiError>
  const hasRecord = message !== undefined || internalErrorCode !== undefined
  return reqData !== undefined && (!hasRecord || GATEWAY_FAILURES.includes(statusCode))
}
