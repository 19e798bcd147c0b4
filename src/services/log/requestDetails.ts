export interface FailedRequest {
  config?: { url?: string; method?: string; params?: unknown }
  response?: { status?: number; data?: unknown }
}

/** The details of a failed request that may be logged: neither the request body nor headers. */
export const requestDetails = ({ config, response }: FailedRequest) => ({
  status: response?.status,
  url: config?.url,
  method: config?.method,
  params: config?.params,
  responseData: response?.data,
})
