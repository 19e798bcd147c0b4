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

/** Answers of something between the app and the backend, which cannot tell what the backend did. */
const GATEWAY_FAILURES = [502, 503, 504]

/** The request may have been carried out all the same: no answer of the backend arrived, or none that can be read. */
export function isUnanswered(error: unknown): boolean {
  const { reqData, statusCode = 0 } = (error ?? {}) as Partial<ApiError>
  return reqData !== undefined && (statusCode < 400 || GATEWAY_FAILURES.includes(statusCode))
}
