/** How many digits are as wide as a text: whatever is no digit takes half the room of one. */
export const widthInDigits = (text: string) => (text.length + text.replace(/\D/g, '').length) / 2

/**
 * The size in which a text fits on its line: a long amount is drawn smaller, not cut. `room` is the size times the
 * digits that the line holds.
 */
export const fittingSize = (text: string, size: number, room: number) =>
  Math.min(size, room / widthInDigits(text))
