import { plainText } from '@/ui/format/numbers'

/** The backend sends some amounts as numbers, and null for one that it does not have. */
export const textAmount = (amount: unknown) =>
  typeof amount === 'number' ? plainText(amount) : ((amount ?? undefined) as string | undefined)

/** From here on each of these amounts is decimal text, or missing. */
export const withTexts = <Item extends object>(record: Item, amounts: readonly (keyof Item)[]): Item => ({
  ...record,
  ...Object.fromEntries(amounts.filter(name => name in record).map(name => [name, textAmount(record[name])])),
})

/** The same of a record that holds nothing but amounts, such as one sum in several currencies. */
export const allTexts = <Amounts extends object | undefined>(amounts: Amounts): Amounts =>
  amounts && withTexts(amounts, Object.keys(amounts) as never[])
