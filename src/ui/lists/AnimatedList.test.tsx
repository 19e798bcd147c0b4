import { PlainScreen } from '../PlainScreen.fixture'
import { fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, it, vi } from 'vitest'
import { AnimatedList, type AnimatedListProps } from './AnimatedList'

const show = (rows: number, props: Partial<AnimatedListProps<{ id: string }>> = {}) =>
  render(
    <PlainScreen>
      <AnimatedList
        listData={Array.from({ length: rows }, () => ({ id: 'same' }))}
        renderItem={({ index }) => <Text>{`Row ${index}`}</Text>}
        {...props}
      />
    </PlainScreen>,
  )

const scrolls = () => getComputedStyle(screen.getByTestId('animated-list')).overflowY !== 'hidden'
const fades = () => screen.queryByTestId('list-fade') !== null

it.each([
  { rows: 8, scroll: false, fade: false },
  { rows: 9, scroll: true, fade: false },
  { rows: 10, scroll: true, fade: true },
  { rows: 20, scrollEnabled: false, scroll: false, fade: true },
  { rows: 2, scrollEnabled: true, scroll: true, fade: false },
])('with $rows rows (scrollEnabled: $scrollEnabled) scrolls: $scroll, fades: $fade', item => {
  show(item.rows, { scrollEnabled: item.scrollEnabled })
  expect({ scroll: scrolls(), fade: fades() }).toEqual({ scroll: item.scroll, fade: item.fade })
  expect(screen.getByText('Row 1')).toBeTruthy()

  fireEvent.focus(screen.getByTestId('search-input'))
  expect(fades()).toBe(true)
})

it('reports every change of the search text, also while the rows load', () => {
  const onSearchTextChange = vi.fn()
  show(3, { isLoading: true, onSearchTextChange })
  expect(screen.queryByText('Row 0')).toBeNull()

  for (const value of ['a', 'ab', 'a'])
    fireEvent.change(screen.getByTestId('search-input'), { target: { value } })
  expect(onSearchTextChange.mock.calls).toEqual([['a'], ['ab'], ['a']])
})

it('renders only those rows again that have changed', () => {
  const renderItem = vi.fn(({ item }: { item: { id: string } }) => <Text>{item.id}</Text>)
  const [a, b, c] = ['a', 'b', 'c'].map(id => ({ id }))
  const list = (listData: { id: string }[]) => <AnimatedList listData={listData} renderItem={renderItem} />
  const { rerender } = render(list([a!, b!]), { wrapper: PlainScreen })
  renderItem.mockClear()
  rerender(list([a!, c!]))
  expect(renderItem.mock.calls).toEqual([[{ item: c, index: 1 }]])
})
