import { toDecimalString } from '@/ui/format/numbers'

/** The backend sends some amounts as numbers, and null for one that it does not have. */
export const normalizeAmount = (amount: unknown) =>
  typeof amount === 'number' ? toDecimalString(amount) : ((amount ?? undefined) as string | undefined)

/** From here on each of these amounts is decimal text, or missing. */
export const withDecimalStrings = <Item extends object>(
  record: Item,
  amounts: readonly (keyof Item)[],
): Item => ({
  ...record,
  ...Object.fromEntries(
    amounts.filter(name => name in record).map(name => [name, normalizeAmount(record[name])]),
  ),
})

/** The same of a record that holds nothing but amounts, such as one sum in several currencies. */
export const withAllDecimalStrings = <Amounts extends object | undefined>(amounts: Amounts): Amounts =>
  amounts && withDecimalStrings(amounts, Object.keys(amounts) as never[])
