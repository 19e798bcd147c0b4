import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'

interface BuildSettings {
  settingNames: string[]
  readSettings(env: Record<string, string>): Record<string, unknown>
}

const { settingNames, readSettings } = createRequire(import.meta.url)(
  '../../../buildSettings.js',
) as BuildSettings

const forStores = {
  ...Object.fromEntries(settingNames.map(name => [name, 'https://zorvi.example/'])),
  STAND_INS: '',
}

test('a build without settings has no stand-ins, and its error lists what is missing', () => {
  const lacking = /BASE_API is missing[^]*ENCRYPT_STORAGE is missing/
  expect(() => readSettings({})).toThrow(lacking)
  expect(() => readSettings({ SANDBOX_ORIGIN: 'http://localhost:8080' })).toThrow(lacking)
  expect(readSettings(forStores)).toMatchObject({ STAND_INS: false })
  expect(readSettings({ STAND_INS: 'true' })).toMatchObject({ STAND_INS: true, BASE_API: '' })
})

test.each([
  ['BASE_API', 'zorvi', 'is not an address'],
  ['CDS_BASE_API', 'https://zorvi.example/cds', 'must end in "/"'],
  ['STAND_INS', 'yes', 'must be true or false'],
  ['UPDATES_URL', 'http://updates.zorvi.example', 'must begin with "https://"'],
  ['UPDATES_URL', 'https://updates.zorvi.example', 'needs UPDATES_CERTIFICATE'],
])('names a malformed %s', (name, value, problem) => {
  expect(() => readSettings({ STAND_INS: 'true', [name]: value })).toThrow(`${name} ${problem}`)
})

test.each(['BASE_API', 'ANALYTICS_ADDRESS', 'ERROR_REPORTING_DSN'])(
  'only a build with stand-ins may use plain HTTP for %s',
  name => {
    const open = { [name]: 'http://zorvi.example/' }
    expect(() => readSettings({ ...forStores, ...open })).toThrow(`${name} must begin with "https://"`)
    expect(readSettings({ STAND_INS: 'true', ...open })).toMatchObject(open)
  },
)

test('the example lists every setting', () => {
  const listed = readFileSync('.env.example', 'utf8').match(/^\w+(?==)/gm)
  expect(listed).toEqual(expect.arrayContaining(settingNames))
})
