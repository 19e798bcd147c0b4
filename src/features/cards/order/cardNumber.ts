import { toLatinDigits } from '@/ui/inputs/latinDigits'
import { limitLength } from '@/ui/inputs/limitLength'

/** Removes the spaces or hyphens between the groups. */
export const digitsOf = (cardNumber: string) => toLatinDigits(cardNumber).replace(/[\s-]/g, '')

const LENGTH = 16

/** Writes the digits in groups of four, as on a card. `before` is the text that was in the field before. */
export const formatCardNumber = (text: string, before = '') =>
  limitLength(digitsOf(text), digitsOf(before), LENGTH).replace(/(\d{4})(?=\d)/g, '$1 ')
