import { memo, type ReactElement } from 'react'

interface ListRowProps<Item> {
  item: Item
  index: number
  renderItem: (row: { item: Item; index: number }) => ReactElement | null
}

/**
 * A list renders all its rows again while it scrolls. This component prevents that for a row whose item is the same.
 */
export const ListRow = memo(<Item,>({ item, index, renderItem }: ListRowProps<Item>) =>
  renderItem({ item, index }),
) as <Item>(props: ListRowProps<Item>) => ReactElement | null
