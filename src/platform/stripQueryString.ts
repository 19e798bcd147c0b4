/**
 * Removes the query string from an address, because it can contain a one-time token. Other values than strings stay
 * unchanged.
 */
export const stripQueryString = <Value>(value: Value) =>
  (typeof value === 'string' ? value.split('?')[0] : value) as Value
