import { toLatinDigits } from '@/ui/inputs/latinDigits'
import { limitLength } from '@/ui/inputs/limitLength'

/** Without the spaces or hyphens between its groups. */
export const digitsOf = (cardNumber: string) => toLatinDigits(cardNumber).replace(/[\s-]/g, '')

const LENGTH = 16

/** "5555555555554444" as it stands on a card: in groups of four. `before` is the text that was in the field. */
export const formatCardNumber = (text: string, before = '') =>
  limitLength(digitsOf(text), digitsOf(before), LENGTH).replace(/(\d{4})(?=\d)/g, '$1 ')
