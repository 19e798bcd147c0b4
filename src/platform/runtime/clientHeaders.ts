/** Public services expect every client to identify itself. */
export const clientHeaders: Record<string, string> = { 'User-Agent': 'MyApp/1.0' }
