export interface NetworkRequest {
  method: string
  url: string
  requestHeaders: Record<string, string>
  requestBody?: string
}

export interface NetworkResponse {
  status: number
  responseHeaders: Record<string, string>
  responseBody?: string
}

/** The fields of the response are missing until it has arrived, and stay missing if the request fails. */
export interface NetworkEntry extends NetworkRequest, Partial<NetworkResponse> {
  id: number
  /** Milliseconds since 1970. */
  startedAt: number
  durationMs?: number
}
