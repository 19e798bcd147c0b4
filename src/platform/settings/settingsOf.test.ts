import { expect, test } from 'vitest'
import { sandboxSettings } from './sandboxSettings'
import { settingsOf } from './settingsOf'

test('only a build with stand-ins works with the settings of the sandbox', () => {
  const SANDBOX_ORIGIN = 'http://192.168.0.2:8080'
  expect(settingsOf({ STAND_INS: true, SANDBOX_ORIGIN, BASE_API: '' })).toMatchObject({
    BASE_API: 'http://192.168.0.2:8080/api/',
    STAND_IN_ADDRESS: 'http://192.168.0.2:8080/stand-ins/',
  })
  for (const given of [{}, { SANDBOX_ORIGIN }]) {
    expect(() => settingsOf(given)).toThrow(/lacks settings: .*BASE_API.*ENCRYPT_STORAGE/)
  }
})

test('a build for customers uses only its own settings', () => {
  const none = { ERROR_REPORTING_DSN: '', WC_PROJECT_ID: '' }
  const given = { ...sandboxSettings('https://zorvi.example'), STAND_INS: false, ...none }
  expect(settingsOf(given)).toMatchObject({ ...none, BASE_API: 'https://zorvi.example/api/' })
  expect(() => settingsOf({ ...given, ENCRYPT_STORAGE: '' })).toThrow('lacks settings: ENCRYPT_STORAGE')
})
