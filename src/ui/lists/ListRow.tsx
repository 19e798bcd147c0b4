import { memo, type ReactElement } from 'react'

interface ListRowProps<Item> {
  item: Item
  index: number
  renderItem: (row: { item: Item; index: number }) => ReactElement | null
}

/** With each step of a scroll a list draws all its rows anew: this one stays as it is while its item does. */
export const ListRow = memo(<Item,>({ item, index, renderItem }: ListRowProps<Item>) =>
  renderItem({ item, index }),
) as <Item>(props: ListRowProps<Item>) => ReactElement | null
