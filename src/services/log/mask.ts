import { isAxiosError } from 'axios'
import { requestDetails } from './requestDetails'

const SECRET_KEYS = new Set(
  [
    'pin',
    'pinCode',
    'oldPin',
    'newPin',
    'pinOtp',
    'pinToken',
    'otpCode',
    'otpToken',
    'token',
    'idToken',
    'authorizationCode',
    'refreshToken',
    'refresh_token',
    'clientSessionToken',
    'accessToken',
    'privateKey',
    'password',
    'cipherText',
    'clientCipherText',
    'pan',
    'card_number',
    'security_password',
    // A link to a page of the card provider.
    'link',
    'tin',
    'collectedKycInfo',
    'Authorization',
    'X-Two-Factor-Code',
    'X-Two-Factor-Token',
    'X-Recaptcha-Token',
  ].map(key => key.toLowerCase()),
)

/** Fields of an `ApiError` that hold the request body, for sending it again. They are left out of every log. */
const DROPPED_KEYS = new Set(['reqData', 'failedConfig'])

const DEEPEST = 12

const isElement = (value: object) => '$$typeof' in value || 'nodeType' in value

/**
 * A line that is a single JSON string. The wallet's backup password is uploaded to the user's cloud drive in this form.
 */
const SECRET_LINE = /^"(?:[^"\\]|\\.)*"$/gm

function maskedText(text: string, ancestors: object[]): string {
  if (!/^\s*[[{]/.test(text)) return text.replace(SECRET_LINE, '"***"')
  try {
    return JSON.stringify(masked(JSON.parse(text), ancestors))
  } catch {
    return text
  }
}

function masked(value: unknown, ancestors: object[]): unknown {
  if (typeof value === 'string') return maskedText(value, ancestors)
  if (typeof value === 'bigint') return value.toString()
  if (typeof value === 'function' || typeof value === 'symbol') return undefined
  if (typeof value !== 'object' || value === null) return value
  if (isElement(value)) return undefined
  if (ancestors.includes(value) || ancestors.length >= DEEPEST) return '[...]'

  const path = [...ancestors, value]
  if (Array.isArray(value)) return value.map(item => masked(item, path))
  if (value instanceof Date) return value.toJSON()
  if (value instanceof Error) return maskedError(value, path)
  return maskedFields(value, path)
}

function maskedFields(record: object, path: object[]): Record<string, unknown> {
  const copy: Record<string, unknown> = {}
  for (const key of Object.keys(record)) {
    if (DROPPED_KEYS.has(key)) continue
    const field = readField(record, key)
    copy[key] = SECRET_KEYS.has(key.toLowerCase()) && field != null ? '***' : masked(field, path)
  }
  return copy
}

/**
 * Returns an `Error` with the same stack, because reports are grouped by it. Of an Axios error only some details stay.
 */
function maskedError(error: Error, path: object[]): Error {
  const fields = isAxiosError(error) ? requestDetails(error) : error
  if (Object.keys(fields).length === 0) return error
  const { name, message, stack } = error
  return Object.assign(new Error(), { stack, ...maskedFields({ name, message, ...fields }, path) })
}

function readField(record: object, key: string): unknown {
  try {
    return record[key as keyof typeof record]
  } catch {
    return undefined
  }
}

/**
 * Makes a copy that may be logged. Secrets are replaced by stars, at any depth and also inside JSON text. Functions and
 * elements are left out, and circular references are cut.
 */
export const mask = <Value>(value: Value): Value => masked(value, []) as Value

/** The masked value as JSON text. Empty for a value that JSON can't express, such as undefined. */
export const toLogText = (value: unknown): string => JSON.stringify(mask(value)) ?? ''
