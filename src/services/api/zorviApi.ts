import axios, {
  type AxiosError,
  type AxiosInstance,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios'
import { device } from '@/platform/device'
import { errorReporter } from '@/platform/errorReporting'
import { settings } from '@/platform/settings'
import { mask } from '@/services/log/mask'
import { LaunchArguments } from '@/services/storage/launchArguments'
import { getActiveAccessToken, updateClockSkew } from './accessToken'
import type { ApiError } from './apiError'
import { mainApiBase } from './baseAddress'
import { getDeviceName, getDeviceUuid, getIpAddress } from './deviceHeaders'
import { withoutNulls } from './withoutNulls'

export const HEADERS = {
  NEEDS_AUTH: 'needsAuthorization',
  TWO_FACTOR_TYPE: 'X-Two-Factor-Type',
  TWO_FACTOR_CODE: 'X-Two-Factor-Code',
  TWO_FACTOR_TOKEN: 'X-Two-Factor-Token',
  RECAPTCHA: 'X-Recaptcha-Token',
} as const

/** The `internalErrorCode` with which the login asks for a one-time code. */
export const TWO_FA_ERROR_CODE = 2003

const TWO_FACTOR_DEMAND = 'x-two-factor-type'

type CommonHeaders = Record<string, unknown>

interface ZorviApiOptions {
  needsAuth?: boolean
  twoFactorAuthGenericHeaders?: Record<string, string>
  recaptchaToken?: string
  /** The card-data API instead of the main one. */
  isPci?: boolean
}

export function updateAuthHeader(common: CommonHeaders, needsAuth: boolean) {
  if (needsAuth) common[HEADERS.NEEDS_AUTH] = true
  else delete common[HEADERS.NEEDS_AUTH]
}

/** A factor takes the place of the one before it: a refused code beside a token would spoil the token. */
export function updateTwoFactorHeaders(common: CommonHeaders, headers: Record<string, string> = {}) {
  delete common[HEADERS.TWO_FACTOR_TYPE]
  delete common[HEADERS.TWO_FACTOR_CODE]
  delete common[HEADERS.TWO_FACTOR_TOKEN]
  Object.assign(common, headers)
}

export function updateRecaptchaHeader(common: CommonHeaders, token?: string) {
  if (token) common[HEADERS.RECAPTCHA] = token
  else delete common[HEADERS.RECAPTCHA]
}

const sentAt = new WeakMap<InternalAxiosRequestConfig, number>()

async function addHeaders(config: InternalAxiosRequestConfig) {
  const { isE2E, generatedUniqueDeviceIdForE2E } = LaunchArguments.value()
  const set = (name: string, value?: string) => {
    if (value !== undefined) config.headers.set(name, value)
  }
  set('platform', device.os)
  set('device_name', await getDeviceName())
  set('ip_address', await getIpAddress())
  if (config.headers.get(HEADERS.NEEDS_AUTH)) set('Authorization', await getActiveAccessToken())
  const deviceUuid = await getDeviceUuid()
  set('device_uuid', (isE2E && generatedUniqueDeviceIdForE2E) || deviceUuid)
  sentAt.set(config, Date.now())
  return config
}

const asRecord = (value: unknown) =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : undefined

function parsedBody(data: unknown): Record<string, unknown> {
  try {
    return asRecord(JSON.parse(data as string)) ?? {}
  } catch {
    return {}
  }
}

const withoutBase = (url = '', base?: string) => (base ? url.replace(base, '') : url)

function toApiError(failure: AxiosError<{ error?: Record<string, unknown> }>): ApiError {
  const { config, response } = failure
  const serverError = asRecord(response?.data?.error)
  const demand = response?.headers?.[TWO_FACTOR_DEMAND] as string | undefined
  return {
    errorMessage: serverError?.message as string | undefined,
    ...serverError,
    reqData: parsedBody(config?.data),
    ...(demand && {
      isTwoFactorAuthGenericFlow: true,
      twoFactorAuthGenericType: demand,
      failedConfig: {
        baseUrl: config?.baseURL,
        url: withoutBase(config?.url, config?.baseURL),
        method: config?.method ?? 'get',
        data: config?.data as string | undefined,
        headers: { ...(config?.headers as unknown as Record<string, string>) },
      },
    }),
    statusCode: response?.status,
  }
}

const warn = (message: string) =>
  errorReporter.addBreadcrumb({ category: 'Warning', message, level: 'warning' })

function report(failure: AxiosError<{ error?: Record<string, unknown> }>) {
  if (failure.response?.data?.error?.internalErrorCode === TWO_FA_ERROR_CODE) {
    warn('Two Factor Auth Error Encountered')
  }
  if (failure.response?.headers?.[TWO_FACTOR_DEMAND]) {
    warn('Two Factor Auth For Generic Flow Error Encountered')
  } else {
    errorReporter.captureException(mask(failure))
  }
}

/** Makes every failure of the client one plain record. */
export function extractAPIErrorResponse(client: AxiosInstance) {
  client.interceptors.response.use(undefined, (failure: AxiosError<{ error?: Record<string, unknown> }>) => {
    report(failure)
    return Promise.reject(toApiError(failure))
  })
}

function hearTime<Answer extends AxiosResponse | undefined>(answer: Answer) {
  if (answer) updateClockSkew(answer.headers.date, sentAt.get(answer.config) ?? Date.now())
  return answer
}

/** Phones give up by themselves after about this time; a browser would keep a screen busy for ever. */
const TIMEOUT = 60_000

const client = axios.create({
  baseURL: mainApiBase(),
  timeout: TIMEOUT,
  // A page from something between the app and the backend fails, where its text would pass for a success.
  responseType: 'json',
  transitional: { silentJSONParsing: false },
  headers: {
    common: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      // A browser lets an equal request wait for the answer to the first, which may never come.
      'Cache-Control': 'no-cache',
    },
  },
})
client.interceptors.request.use(addHeaders)
client.interceptors.response.use(hearTime, (failure: AxiosError) => {
  hearTime(failure.response)
  throw failure
})
extractAPIErrorResponse(client)
client.interceptors.response.use(answer => ({ ...answer, data: withoutNulls<unknown>(answer.data) }))

/**
 * The one client of the backend. A request copies the client's defaults when it is made, so the call and
 * its verb stand in one expression: `zorviApi({ needsAuth: false }).post('auth/logout')`.
 */
export function zorviApi(options: ZorviApiOptions = {}): Pick<AxiosInstance, 'get' | 'post' | 'delete'> {
  const common = client.defaults.headers.common as CommonHeaders
  updateAuthHeader(common, options.needsAuth ?? true)
  updateTwoFactorHeaders(common, options.twoFactorAuthGenericHeaders)
  updateRecaptchaHeader(common, options.recaptchaToken)
  client.defaults.baseURL = options.isPci ? settings.CDS_BASE_API : mainApiBase()
  return client
}
