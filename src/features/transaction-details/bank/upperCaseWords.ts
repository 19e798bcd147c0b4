/** Letters that Unicode doesn't split into a plain letter and an accent. */
const LETTERS: Record<string, string> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ł: 'l',
  ı: 'i',
}

function plainLetter(letter: string) {
  const lowerCase = letter.toLowerCase()
  const replacement = LETTERS[lowerCase]
  if (!replacement) return letter.normalize('NFD').replace(/[\u0300-\u036f]/g, '')
  return letter === lowerCase ? replacement : replacement[0]!.toUpperCase() + replacement.slice(1)
}

/**
 * Writes a name as banks do: "José McDonald" becomes "JOSE MC DONALD". Letters of other scripts are only capitalised.
 */
export const upperCaseWords = (name?: string) =>
  (name ?? '')
    .normalize('NFC')
    .replace(/[À-ɏḀ-ỿ]/g, plainLetter)
    .replace(/['’]/g, '')
    .replace(/([a-z])([A-Z])|([A-Z])(?=[A-Z][a-z])/g, '$1$3 $2')
    .split(/[\s\u2000-\u206f!-/:-@[-`{-~\u00a0-\u00bf]+/)
    .filter(Boolean)
    .join(' ')
    .toUpperCase()
