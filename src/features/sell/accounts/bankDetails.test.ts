import { expect, test } from 'vitest'
import { bankDetailsSchema, IBAN_FIELD_LENGTH, ibanProblem, typedIban } from './bankDetails'
import { formatIban } from './formatIban'
import { IBAN_COUNTRY_FORMATS, ibanFormatOf } from './ibanFormats'

test.each([
  [undefined, ''],
  ['DE75512108001245126199', 'DE75 •••• 4512 6199'],
  ['NO8330001234567', 'NO83 •••• 7'],
  ['NL91ABNA041716', 'NL91 ••••'],
])('the middle of the IBAN %s is hidden', (iban, shown) => {
  expect(formatIban(iban)).toBe(shown)
})

test('an IBAN is split into groups however it is typed, and the field has space for the longest one', () => {
  expect(typedIban('de75-5121 0800.1245126199')).toBe('DE75 5121 0800 1245 1261 99')
  expect(typedIban('DE٧٥ ۵۱۲۱')).toBe('DE75 5121')
  expect(typedIban('M'.repeat(34))).toHaveLength(IBAN_FIELD_LENGTH)
})

const german = 'DE75 5121 0800 1245 1261 99'
test.each([
  ['is full, and ignores a character typed at its end', `${german}1`, german],
  ['is full, and ignores a character typed in its middle', german.replace('0800', '08700'), german],
  ['keeps a pasted IBAN that is too long', 'LC14 BOSL 1234 5678 9012 3456 7890 1234', ''],
])('the field for a German IBAN %s', (_, text, shown) => {
  expect(typedIban(text, shown, 'DE')).toBe(shown || text)
})

test('every country has one example, which is valid for it', () => {
  expect(new Set(IBAN_COUNTRY_FORMATS.map(({ Code }) => Code)).size).toBe(87)
  for (const { Code, IbanExample } of IBAN_COUNTRY_FORMATS)
    expect(ibanProblem(IbanExample, Code)).toBeUndefined()
  expect(['NO', 'DE', 'FR', 'LC', 'RU'].map(code => ibanFormatOf(code)?.Length)).toEqual([15, 22, 27, 32, 33])
})

test.each([
  ['DE75 5121 0800 1245 1261 9', 'DE', 'invalid iban, it should be 22 characters starting with DE'],
  ['NL91 ABNA 0417 1643 00', 'DE', 'invalid iban, it should be 22 characters starting with DE'],
  ['NL91 ABNA 0417 1643 00', undefined, undefined],
  ['NL91 ABNA', undefined, 'invalid iban'],
])('%s for a bank in %s: %s', (iban, country, problem) => {
  expect(ibanProblem(iban, country)).toBe(problem)
})

test.each([
  ['ABNANL2A', true],
  ['ABNANL2AXXX', true],
  ['ABNANL2AX', false],
  ['ABN4NL2A', false],
  ['', false],
])('the BIC %s is valid: %s', async (swift, isValid) => {
  const form = { bankCountry: 'Netherlands', iban: 'NL91 ABNA 0417 1643 00', swift }
  expect(await bankDetailsSchema('NL').isValid(form)).toBe(isValid)
})
