import { AxiosError } from 'axios'
import { expect, test } from 'vitest'
import { mask, toLogText } from './mask'

test.each([
  [
    'keys in any letter case',
    { PIN: '123456', otpcode: '1', Token: 't', name: 'Ana' },
    { PIN: '***', otpcode: '***', Token: '***', name: 'Ana' },
  ],
  ['any depth and lists', { a: [{ b: { password: 'x' } }] }, { a: [{ b: { password: '***' } }] }],
  ['JSON text', { body: '{"pin":"123456","email":"a@b"}' }, { body: '{"pin":"***","email":"a@b"}' }],
  [
    'headers',
    { Authorization: 'Bearer x', 'X-Two-Factor-Code': '1' },
    { Authorization: '***', 'X-Two-Factor-Code': '***' },
  ],
  ['request bodies', { message: 'no', reqData: { pin: 1 }, failedConfig: {} }, { message: 'no' }],
  [
    'lines that are a single JSON string',
    { plain: '"kB7vQ2"', part: '--x\r\n\r\n"kB7vQ2"\r\n--x', said: 'He said "no"' },
    { plain: '"***"', part: '--x\r\n\r\n"***"\r\n--x', said: 'He said "no"' },
  ],
  ['functions and elements', { go: () => 1, element: { $$typeof: Symbol('x') }, id: 1 }, { id: 1 }],
  ['big integers and dates', { a: 12n, b: new Date(0) }, { a: '12', b: '1970-01-01T00:00:00.000Z' }],
])('masks %s', (_, value, expected) => {
  expect(JSON.parse(toLogText(value))).toEqual(expected)
})

test('masks a circular reference and does not change the original', () => {
  const route: Record<string, unknown> = { token: 'secret', name: 'VerifyEmail' }
  route.self = route
  expect(toLogText(route)).not.toContain('secret')
  expect(route.token).toBe('secret')
  expect(mask('plain text')).toBe('plain text')
})

test('a masked error is still an Error, without secrets', () => {
  const config = { url: 'auth/v1/login', method: 'post', data: '{"answer":"blue"}', headers: { key: 'blue' } }
  const refused = new AxiosError('refused', 'ERR', config as never, {}, { status: 401 } as never)
  const { failure, plain } = mask({ failure: refused, plain: new TypeError('no function') })
  expect(failure).toBeInstanceOf(Error)
  expect(JSON.parse(toLogText(failure))).toEqual({
    name: 'AxiosError',
    message: 'refused',
    status: 401,
    url: 'auth/v1/login',
    method: 'post',
  })
  expect(plain).toMatchObject({ name: 'TypeError', message: 'no function' })
  expect(toLogText(plain)).toBe('{}')
  expect(toLogText(Object.assign(new Error('wrong'), { pin: '123456' }))).not.toContain('123456')
})
