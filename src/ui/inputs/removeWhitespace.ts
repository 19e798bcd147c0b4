/** Characters that take no space on the screen, such as the zero-width space and the marks of the text's direction. */
const INVISIBLE = /[\u00AD\u061C\u180E\u200B-\u200F\u202A-\u202E\u2060-\u206F]/g

/**
 * For an address or a code, which has no whitespace. People often paste it with a space or a line break beside it, and
 * from some web pages and messages with invisible characters.
 */
export const removeWhitespace = (text: string) => text.replace(/\s/g, '').replace(INVISIBLE, '')
