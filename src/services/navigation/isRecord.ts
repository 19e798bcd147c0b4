/** Checks that a route parameter is an object. If a link opened the screen, it is a string instead. */
export const isRecord = <Value>(value: Value): value is Value & object =>
  typeof value === 'object' && value !== null
