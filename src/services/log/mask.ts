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
    'pan',
    'card_number',
    'security_password',
    // Opens a page of the card provider.
    'link',
    'tin',
    'collectedKycInfo',
    'Authorization',
    'X-Two-Factor-Code',
    'X-Two-Factor-Token',
    'X-Recaptcha-Token',
  ].map(key => key.toLowerCase()),
)

/** The request bodies that an `ApiError` carries for whoever sends it again: never written anywhere. */
const DROPPED_KEYS = new Set(['reqData', 'failedConfig'])

const DEEPEST = 12

const isElement = (value: object) => '$$typeof' in value || 'nodeType' in value

/** A line that is one JSON text: so the wallet's backup password goes into the customer's cloud drive. */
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

/** Stays an error, since reports are grouped by its stack. A raw failed request is cut down to its details. */
function maskedError(error: Error, path: object[]): Error {
  const fields = requestDetails(error) ?? error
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
 * A copy that may be written down: secrets are starred at any depth (also inside JSON text), functions and
 * elements are left out, and a value that holds itself does no harm.
 */
export const mask = <Value>(value: Value): Value => masked(value, []) as Value

/** The masked value as JSON text; nothing for a value that has none. */
export const toLogText = (value: unknown): string => JSON.stringify(mask(value)) ?? ''
