/** Of a route parameter: a link brings texts where the app's own screens bring records. */
export const isRecord = <Value>(value: Value): value is Value & object =>
  typeof value === 'object' && value !== null
