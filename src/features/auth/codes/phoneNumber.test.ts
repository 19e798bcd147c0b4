import { expect, test } from 'vitest'
import { toPhoneNumber } from './phoneNumber'

test.each([
  ['91 234 56 78', '+39912345678'],
  ['(912) 345-678', '+39912345678'],
  ['392 123 4567', '+393921234567'],
  ['0039 392 123 4567', '+393921234567'],
  [' +351 912 345 678', '+351912345678'],
  // iPhones copy the numbers of contacts with invisible characters for the writing direction around them.
  ['\u202A+351 912\u00A0345\u00A0678\u202C', '+351912345678'],
  ['٠٠٣٥١٩١٢٣٤٥٦٧٨', '+351912345678'],
  ['۹۱۲ ۳۴۵ ۶۷۸', '+39912345678'],
])('in Italy %j is sent as %s', (typed, sent) => expect(toPhoneNumber(typed, '39')).toBe(sent))
