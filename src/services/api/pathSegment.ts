/** A value from outside as one segment of a request path: it can neither add segments nor climb out. */
export function pathSegment(value: string | number): string {
  const text = String(value)
  if (text === '' || text === '.' || text === '..') throw new Error('Not a path segment')
  return encodeURIComponent(text)
}
