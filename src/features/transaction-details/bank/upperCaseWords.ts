/** Letters that are not a plain one with a mark. */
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
  const small = letter.toLowerCase()
  const known = LETTERS[small]
  if (!known) return letter.normalize('NFD').replace(/[\u0300-\u036f]/g, '')
  return letter === small ? known : known[0]!.toUpperCase() + known.slice(1)
}

/** A name as banks write it: "José McDonald" is JOSE MC DONALD. Letters of other scripts stay as they are. */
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
