/** Public services want to know which client asks. */
export const clientHeaders: Record<string, string> = { 'User-Agent': 'MyApp/1.0' }
