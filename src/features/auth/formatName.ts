const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1)

/** The name for a greeting: the first word, or "friend" without a name. */
export function formatFirstName(name?: string | null): string {
  const first = name?.split(' ')[0]
  return first ? capitalised(first.toLowerCase()) : 'friend'
}

/** Turns "JEAN-LUC o'neil" into "Jean-Luc O'Neil". Spaces stay as they are. */
export const formatFullName = (name?: string | null): string =>
  (name ?? '')
    .toLowerCase()
    .split(/([ '-])/)
    .map(capitalised)
    .join('')
