import { isAxiosError } from 'axios'

interface RequestDetails {
  status?: number
  url?: string
  method?: string
  params?: unknown
  responseData?: unknown
}

/** What a raw failed request tells about itself, without its body and headers. */
export function requestDetails(error: unknown): RequestDetails | undefined {
  if (!isAxiosError(error)) return undefined
  return {
    status: error.response?.status,
    url: error.config?.url,
    method: error.config?.method,
    params: error.config?.params,
    responseData: error.response?.data,
  }
}
