/** For an address or a code, which has no whitespace. People often paste it with a space or a line break beside it. */
export const removeWhitespace = (text: string) => text.replace(/\s/g, '')
