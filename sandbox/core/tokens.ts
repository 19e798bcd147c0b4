import { createHmac, timingSafeEqual } from 'node:crypto'

interface Claims {
  /** What the token may be used for. */
  use: 'access' | 'wallet-client' | 'identity-check' | 'google' | 'apple' | 'cloud'
  /** The account's id, or an e-mail address where an account may not exist yet. */
  sub: string
  /** In seconds since 1970. */
  exp?: number
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')
const sign = (text: string, secret: string) => createHmac('sha256', secret).update(text).digest('base64url')

/** A JSON web token, signed with HMAC-SHA256. */
export function writeToken(claims: Claims, secret: string): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
  return `${text}.${sign(text, secret)}`
}

/**
 * Returns the token's `sub`, or undefined if the signature is wrong, the token has expired, or it was made for
 * another use.
 */
export function readToken(
  token: string,
  use: Claims['use'],
  secret: string,
  now: number,
): string | undefined {
  const [head, body, signature = ''] = token.split('.')
  const expected = Buffer.from(sign(`${head}.${body}`, secret))
  const given = Buffer.from(signature)
  if (!body || given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined
  const claims = JSON.parse(Buffer.from(body, 'base64url').toString()) as Claims
  const isOver = claims.exp !== undefined && claims.exp * 1000 <= now
  return claims.use === use && !isOver ? claims.sub : undefined
}
