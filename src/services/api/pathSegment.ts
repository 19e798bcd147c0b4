/** Encodes a value from outside as one segment of a request path. It can't add segments or lead to a parent path. */
export function pathSegment(value: string | number): string {
  const text = String(value)
  if (text === '' || text === '.' || text === '..') throw new Error('Not a path segment')
  return encodeURIComponent(text)
}
