import { beforeEach, expect, test, vi } from 'vitest'
import { isVersionAtLeast } from './flags/versions'
import { logger } from './log/logger'
import { sanitizeDeviceName } from './api/deviceHeaders'
import { pathSegment } from './api/pathSegment'
import { parseLaunchArguments } from './storage/launchArguments'
import { secureStorage } from './storage/secureStorage'
import { createPersistedStore } from './store/createPersistedStore'
import { otaUpdates } from '@/platform/otaUpdates'
import { reporterMemory } from '@/platform/errorReporting'

beforeEach(() => {
  secureStorage.clear()
  reporterMemory.lines.length = 0
  reporterMemory.reports.length = 0
})

test.each([
  ['1.16.1', '1.16.1', true],
  ['1.7.0', '1.7.1', false],
  ['1.10.0', '1.9.0', true],
  ['2.0', '1.99.9', true],
])('version %s against the minimum %s', (version, minimum, expected) => {
  expect(isVersionAtLeast(version, minimum)).toBe(expected)
})

test.each<[unknown, string]>([
  ['Ana’s phone ', 'Anas phone'],
  ['Телефон', 'Unknown Device'],
  ['ab', 'Unknown Device'],
  [null, 'Unknown Device'],
  ['x'.repeat(150), 'x'.repeat(100)],
])('the device name %j goes into a header as %j', (name, expected) => {
  expect(sanitizeDeviceName(name)).toBe(expected)
})

test('launch arguments are parsed as JSON if possible', () => {
  const given = { isE2E: 'true', count: '42', id: 'abc' }
  expect(parseLaunchArguments(given)).toEqual({ isE2E: true, count: 42, id: 'abc' })
})

test('a value from outside stays one segment of a path', () => {
  expect(pathSegment('a/../b?c')).toBe('a%2F..%2Fb%3Fc')
  for (const text of ['..', '.', '']) expect(() => pathSegment(text)).toThrow()
})

test('a persisted store loads its saved state, and ignores an unreadable entry', () => {
  interface Counter {
    count: number
    add: () => void
  }
  const create = () =>
    createPersistedStore<Counter>()('counter', (set, get) => ({
      count: 0,
      add: () => set({ count: get().count + 1 }),
    }))
  create().getState().add()
  expect(create().getState().count).toBe(1)
  secureStorage.set('counter', '{ not JSON')
  expect(create().getState().count).toBe(0)
})

test('a recorded error is logged with its details, but without the request body', async () => {
  const error = { message: 'Invalid PIN', statusCode: 401, reqData: { pin: '123456' } }
  await logger.recordError({ error, extras: { step: 'login', error }, tag: 'LOGIN' })
  const text = reporterMemory.lines.map(line => line.text).join('\n')
  expect(text).toContain('Invalid PIN-UserSessionId-')
  expect(text).toContain('"step":"login"')
  expect(JSON.stringify(reporterMemory)).not.toContain('123456')
  expect(reporterMemory.reports).toHaveLength(1)
})

test.each([
  ['with a response', { status: 404, data: {} }, '{"status":404,"url":"user/","responseData":{}}'],
  ['without a response', undefined, '{}'],
])('the details of a failed request %s', async (_, response, details) => {
  const error = { message: 'failed', config: { url: 'user/', data: '{"pin":1}' }, response }
  await logger.recordError({ error })
  expect(reporterMemory.lines.at(-1)?.text).toMatch(new RegExp(`-DATA:-${details}$`))
})

test('an unreadable update label is recorded once', async () => {
  vi.spyOn(otaUpdates, 'getUpdateMetadata').mockRejectedValue(new Error('none'))
  await logger.recordError({ error: new Error('first') })
  expect(reporterMemory.reports).toHaveLength(2)
})
