import { getStringAsync, setStringAsync } from 'expo-clipboard'

/** Tells whether the text is on the clipboard now: a browser may refuse. */
export const setClipboardText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)

/** Empty when nothing is there, or when a browser does not let the app read it. */
export const getClipboardText = (): Promise<string> => getStringAsync().catch(() => '')
