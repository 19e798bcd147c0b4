import { expect, test } from 'vitest'
import { toLatinDigits } from './latinDigits'

test.each([
  ['٠١٢٣٤٥٦٧٨٩', '0123456789'],
  ['۰۱۲۳۴۵۶۷۸۹', '0123456789'],
  ['١٢٫٥', '12.5'],
  ['+٣٥١ 91a', '+351 91a'],
])('%s reads as %s', (text, latin) => expect(toLatinDigits(text)).toBe(latin))
