/** The backend writes null for some of what a record lacks. Left out, it gets the defaults of whoever reads it. */
export const withoutNulls = <Item extends object>(record: Item): Item =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null)) as Item
