import { toLatinDigits } from '@/ui/inputs/latinDigits'

const digitsOf = (text: string) => toLatinDigits(text).replace(/\D/g, '')

export const hasDigits = (text: string) => digitsOf(text) !== ''

/**
 * A phone number as people type, paste or autofill it, in the form of the backend: "+351912345678". A number that
 * begins with "+" or "00" has its own country code, any other one gets the given code. Nothing else is removed,
 * because Italian numbers can begin with "39" too.
 */
export function toPhoneNumber(text: string, countryCode = '') {
  const digits = digitsOf(text)
  if (/^\D*\+/.test(toLatinDigits(text))) return `+${digits}`
  return digits.startsWith('00') ? `+${digits.slice(2)}` : `+${countryCode}${digits}`
}
