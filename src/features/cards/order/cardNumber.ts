import { toLatinDigits } from '@/ui/inputs/latinDigits'

/** Without the blanks between its groups. */
export const digitsOf = (cardNumber: string) => toLatinDigits(cardNumber).replace(/\s/g, '')

const LENGTH = 16

/** "5555555555554444" as it stands on a card: in groups of four. */
export const formatCardNumber = (text: string) =>
  digitsOf(text)
    .slice(0, LENGTH)
    .replace(/(\d{4})(?=\d)/g, '$1 ')
