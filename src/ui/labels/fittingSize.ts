/**
 * The size in which a text fits on its line: a long amount is drawn smaller, not cut. `room` is the size times the
 * digits that the line holds; whatever is no digit takes half the room of one.
 */
export function fittingSize(text: string, size: number, room: number) {
  const digits = text.replace(/\D/g, '').length
  return Math.min(size, room / ((text.length + digits) / 2))
}
