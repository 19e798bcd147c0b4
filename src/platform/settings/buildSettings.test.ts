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

test('a build without settings has no stand-ins and names what it lacks', () => {
  expect(() => readSettings({})).toThrow(/BASE_API is missing[^]*ENCRYPT_STORAGE is missing/)
  const given = Object.fromEntries(settingNames.map(name => [name, 'https://zorvi.example/']))
  expect(readSettings({ ...given, STAND_INS: '' })).toMatchObject({ STAND_INS: false })
  expect(readSettings({ STAND_INS: 'true' })).toMatchObject({ STAND_INS: true, BASE_API: '' })
})

test.each([
  ['BASE_API', 'zorvi', 'is not an address'],
  ['CDS_BASE_API', 'https://zorvi.example/cds', 'must end in "/"'],
  ['STAND_INS', 'yes', 'must be true or false'],
])('names a malformed %s', (name, value, problem) => {
  expect(() => readSettings({ STAND_INS: 'true', [name]: value })).toThrow(`${name} ${problem}`)
})

test('the example lists every setting', () => {
  const listed = readFileSync('.env.example', 'utf8').match(/^\w+(?==)/gm)
  expect(listed).toEqual(expect.arrayContaining(settingNames))
})
