import { object, string } from 'yup'
import { isTyped } from '@/ui/inputs/amountEntry'
import { toLatinDigits } from '@/ui/inputs/latinDigits'
import { inGroups } from './formatIban'
import { ibanFormatOf } from './ibanFormats'

const plain = (text: string) =>
  toLatinDigits(text)
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '')

/** How many characters the customer can type, spaces included, while the bank's country has no known format. */
const MAX_TYPED_CHARACTERS = 34

/**
 * The text of the IBAN field after an edit: "DE75 5121 0800 ...". `shown` is the text before the edit. Once an IBAN of
 * this country is complete, the field ignores typed characters. A pasted IBAN stays whole, so that a foreign one is
 * refused. Without its end it could pass.
 */
export function typedIban(text: string, shown = '', countryCode?: string) {
  const iban = inGroups(plain(text))
  const length = ibanFormatOf(countryCode)?.IbanExample.length ?? MAX_TYPED_CHARACTERS
  return iban.length > length && isTyped(text, shown) ? shown : iban
}

export const typedBic = plain

/** The longest IBAN: 34 characters, and the 8 spaces between groups of four. */
export const IBAN_FIELD_LENGTH = 42

const ANY_IBAN = /^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/
const BIC = /^[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?$/

/** What is wrong with an IBAN of a bank in this country. Only the bank knows whether the account exists. */
export function ibanProblem(iban: string, countryCode?: string): string | undefined {
  const digits = plain(iban)
  const format = ibanFormatOf(countryCode)
  if (!format) return ANY_IBAN.test(digits) ? undefined : 'invalid iban'
  const { Length, Code } = format
  if (digits.length === Length && digits.startsWith(Code)) return undefined
  return `invalid iban, it should be ${Length} characters starting with ${Code}`
}

const required = () => string().default('').required('Required')

/** The schema of the form, for a bank in this country. */
export const bankDetailsSchema = (countryCode?: string) =>
  object({
    bankCountry: required(),
    iban: required().test('iban', (iban, context) => {
      const message = iban ? ibanProblem(iban, countryCode) : undefined
      return message ? context.createError({ message }) : true
    }),
    swift: required().matches(BIC, { message: 'invalid swift', excludeEmptyString: true }),
  })
