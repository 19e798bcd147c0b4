export interface NetworkRequest {
  method: string
  url: string
  requestHeaders: Record<string, string>
  requestBody?: string
}

export interface NetworkAnswer {
  status: number
  responseHeaders: Record<string, string>
  responseBody?: string
}

/** The answer's fields are missing until it has come, and for good when none came. */
export interface NetworkEntry extends NetworkRequest, Partial<NetworkAnswer> {
  id: number
  /** Milliseconds since 1970. */
  startedAt: number
  durationMs?: number
}
