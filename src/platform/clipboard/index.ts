import { getStringAsync, setStringAsync } from 'expo-clipboard'

/** Tells whether the text is on the clipboard now: a browser may refuse. */
export const setClipboardText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)

/** Empty when no text is there; nothing when a browser does not let the app read it. */
export const getClipboardText = (): Promise<string | undefined> => getStringAsync().catch(() => undefined)
