import { setStringAsync } from 'expo-clipboard'

/** Tells whether the text is on the clipboard now: a browser may refuse. */
export const setClipboardText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false)
