import { toLatinDigits } from '@/ui/inputs/latinDigits'

const digitsOf = (text: string) => toLatinDigits(text).replace(/\D/g, '')

/** Whether a number begins with "+" or "00", and so with its own country code. */
export const hasCountryCode = (text: string) =>
  /^\D*\+/.test(toLatinDigits(text)) || digitsOf(text).startsWith('00')

/**
 * A phone number as people type, paste or autofill it, in the form of the backend: "+351912345678". A number without
 * its own country code gets the given one. Nothing else is removed, because Italian numbers can begin with "39" too.
 */
export function toPhoneNumber(text: string, countryCode = '') {
  const digits = digitsOf(text)
  return hasCountryCode(text) ? `+${digits.replace(/^00/, '')}` : `+${countryCode}${digits}`
}

export const hasDigits = (text: string) => toPhoneNumber(text) !== '+'
