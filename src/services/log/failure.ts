import { isAxiosError } from 'axios'
import { mask } from './mask'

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

/** The failure as it may leave the app: a raw failed request is cut down to its name, message and details. */
export function reportable(error: unknown): unknown {
  const details = requestDetails(error)
  if (!details) return error instanceof Error ? error : mask(error)
  const { name, message } = error as Error
  return Object.assign(new Error(message), { name, ...mask(details) })
}
