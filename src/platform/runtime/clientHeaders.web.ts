/** A browser names itself, and lets nobody else do it. */
export const clientHeaders: Record<string, string> = {}
