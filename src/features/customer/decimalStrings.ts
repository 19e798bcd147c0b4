import { toDecimalString } from '@/ui/format/numbers'

/** Returns a decimal string, or undefined. The backend sends some amounts as numbers, and null for a missing one. */
export const normalizeAmount = (amount: unknown) =>
  typeof amount === 'number' ? toDecimalString(amount) : ((amount ?? undefined) as string | undefined)

/** Returns the record with each of these amounts as a decimal string, or undefined if it is missing. */
export const withDecimalStrings = <Item extends object>(
  record: Item,
  amounts: readonly (keyof Item)[],
): Item => ({
  ...record,
  ...Object.fromEntries(
    amounts.filter(name => name in record).map(name => [name, normalizeAmount(record[name])]),
  ),
})

/** Does the same for a record that contains only amounts, such as one value in several currencies. */
export const withAllDecimalStrings = <Amounts extends object | undefined>(amounts: Amounts): Amounts =>
  amounts && withDecimalStrings(amounts, Object.keys(amounts) as never[])
