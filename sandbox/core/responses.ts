import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { ValidationError, type InferType, type Schema } from 'yup'

const ERROR_CODES = {
  badRequest: 1000,
  wrongPin: 1001,
  locked: 1002,
  wrongCode: 1003,
  signedOut: 1004,
  notFound: 1005,
  conflict: 1006,
  notAllowed: 1007,
  /** The login needs a one-time code. */
  codeNeeded: 2003,
  failure: 5000,
} as const

interface RefusalDetails {
  code?: keyof typeof ERROR_CODES
  /** Further fields of the error record. */
  fields?: Record<string, unknown>
  headers?: Record<string, string>
}

/** An endpoint throws this to refuse a request. */
export class Refusal extends Error {
  constructor(
    readonly httpStatus: ContentfulStatusCode,
    message: string,
    readonly details: RefusalDetails = {},
  ) {
    super(message)
  }
}

export const notFound = (what: string) => new Refusal(404, `${what} was not found`, { code: 'notFound' })

/**
 * The sandbox stores the addresses of its own pictures without an origin, because only the request tells at which
 * address the sandbox is reached.
 */
const OWN_PICTURE = /"\/(cdn|bucket)\//g

/** Sends the data in the backend's envelope. */
export function respond(c: Context, data: unknown) {
  const { origin } = new URL(c.req.url)
  const text = JSON.stringify({ data }).replace(OWN_PICTURE, `"${origin}/$1/`)
  return c.body(text, 200, { 'Content-Type': 'application/json' })
}

/** For endpoints whose response the app does not read. */
export const done = (c: Context) => respond(c, { success: true })

export function refuse(c: Context, error: Error, log: (line: string) => void) {
  if (error instanceof Refusal) {
    const { code = 'badRequest', fields, headers } = error.details
    const record = { message: error.message, internalErrorCode: ERROR_CODES[code], ...fields }
    return c.json({ error: record }, error.httpStatus, headers)
  }
  log(`${c.req.method} ${c.req.path} failed: ${error.stack ?? error.message}`)
  const record = { message: 'Something went wrong', internalErrorCode: ERROR_CODES.failure }
  return c.json({ error: record }, 500)
}

async function checked<Shape extends Schema>(shape: Shape, value: unknown, strict: boolean) {
  try {
    return (await shape.validate(value, { strict })) as InferType<Shape>
  } catch (error) {
    if (error instanceof ValidationError) throw new Refusal(400, error.message)
    throw error
  }
}

/** Reads and validates the request's JSON body. A field of the wrong type is refused, not converted. */
export async function bodyOf<Shape extends Schema>(c: Context, shape: Shape) {
  const body: unknown = await c.req.json().catch(() => undefined)
  return checked(shape, body ?? null, true)
}

/** Reads and validates the query parameters. They arrive as text, so numbers are converted. */
export const queryOf = <Shape extends Schema>(c: Context, shape: Shape) =>
  checked(shape, c.req.query(), false)
