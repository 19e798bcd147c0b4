/** Width of a text, measured in digits. Any other character is half as wide as a digit. */
export const widthInDigits = (text: string) => (text.length + text.replace(/\D/g, '').length) / 2

/**
 * The font size at which a text fits on its line: a long amount becomes smaller, and is not cut off. `room` is the font
 * size multiplied by the number of digits that fit on the line.
 */
export const fittingSize = (text: string, size: number, room: number) =>
  Math.min(size, room / widthInDigits(text))
