/**
 * Removes fields that are null. The backend sends null for some missing values, and default values in the code apply
 * only to undefined. Entries of a list stay, also those that are null: a page of transfers with fewer entries would
 * count as the last page of the history.
 */
export function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(withoutNulls) as Value
  if (typeof value !== 'object' || value === null) return value
  const present = Object.entries(value).filter(([, field]) => field !== null)
  return Object.fromEntries(present.map(([name, field]) => [name, withoutNulls(field)])) as Value
}
