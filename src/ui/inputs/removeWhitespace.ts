/** For an address or a code, which has none. People paste it with the space or the line break beside it. */
export const removeWhitespace = (text: string) => text.replace(/\s/g, '')
