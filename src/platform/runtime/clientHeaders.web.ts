/** Browsers send their own User-Agent header, and not all of them let scripts change it. */
export const clientHeaders: Record<string, string> = {}
