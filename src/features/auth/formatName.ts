const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1)

/** The name to greet with: the first word, or "friend" when there is none. */
export function formatFirstName(name?: string | null): string {
  const first = name?.split(' ')[0]
  return first ? capitalised(first.toLowerCase()) : 'friend'
}

/** "JEAN-LUC o'neil" as "Jean-Luc O'Neil"; blanks stay as they are. */
export const formatFullName = (name?: string | null): string =>
  (name ?? '')
    .toLowerCase()
    .split(/([ '-])/)
    .map(capitalised)
    .join('')
