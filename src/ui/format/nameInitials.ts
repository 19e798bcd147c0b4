/** "Ab Ij" gives "AI". */
export const getNameInitials = (name?: string | null) =>
  name
    ?.split(' ')
    .map(([first = '']) => first)
    .join('') || undefined
