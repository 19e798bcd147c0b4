/** An address may carry a one-time token in its query. Values that are no text stay as they are. */
export const stripQueryString = <Value>(value: Value) =>
  (typeof value === 'string' ? value.split('?')[0] : value) as Value
