import { isAxiosError } from 'axios'

interface RequestDetails {
  status?: number
  url?: string
  method?: string
  params?: unknown
  responseData?: unknown
}

/** The details of an Axios error that may be logged: neither the request body nor headers. */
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
