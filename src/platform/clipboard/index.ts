import { getStringAsync, setStringAsync } from 'expo-clipboard'

/** Resolves to false if the browser refuses to copy the text. */
export const setClipboardText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)

/**
 * Resolves to an empty string if the clipboard holds no text, and to undefined if the browser does not let the app read
 * it.
 */
export const getClipboardText = (): Promise<string | undefined> => getStringAsync().catch(() => undefined)
