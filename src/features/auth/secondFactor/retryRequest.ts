import type { ApiError } from '@/services/api/apiError'
import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'

const BUILD_REQUESTS = 'magic-wallet/build-'

const isBuilt = (data: unknown) => Boolean((data as { hashesToSign?: string[] } | null)?.hashesToSign?.length)

/** Sends a refused request to the same URL again, with the headers of its second factor. */
export async function retryRequest(
  { reqData, failedConfig }: ApiError,
  twoFactorAuthGenericHeaders?: Record<string, string>,
): Promise<unknown> {
  const { baseUrl: baseURL, url, method } = failedConfig!
  const client = zorviApi({ twoFactorAuthGenericHeaders })
  const response =
    method === 'get'
      ? await client.get<Envelope<unknown>>(url, { baseURL })
      : await client.post<Envelope<unknown>>(url, reqData, { baseURL })

  const data = payload(response)
  // Without hashes the server has built nothing, and there is nothing to sign.
  if (url.startsWith(BUILD_REQUESTS) && !isBuilt(data)) throw new Error('Something went wrong')
  return data
}
