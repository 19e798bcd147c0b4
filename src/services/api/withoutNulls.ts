/**
 * The backend writes null for some of what a record lacks. Left out, it gets the defaults of whoever reads it. Entries
 * of a list keep their places: a page of transfers that got shorter would end the history.
 */
export function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(withoutNulls) as Value
  if (typeof value !== 'object' || value === null) return value
  const given = Object.entries(value).filter(([, held]) => held !== null)
  return Object.fromEntries(given.map(([name, held]) => [name, withoutNulls(held)])) as Value
}
