import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { expect, it, vi } from 'vitest'
import { PlainScreen } from '../PlainScreen.fixture'
import { Text } from '../primitives/Text'
import { ItemsList } from './ItemsList'
import { ListItem } from './ListItem'
import { SearchList, type SearchListProps } from './SearchList'

const onScreen = (component: ReactElement) => render(component, { wrapper: PlainScreen })

const searchList = (length: number, props?: Partial<SearchListProps<number>>) =>
  onScreen(
    <SearchList
      data={Array.from({ length }, (_, index) => index)}
      keyExtractor={String}
      renderItem={entry => <Text>{`entry ${entry}`}</Text>}
      {...props}
    />,
  )

it('fades the rows behind the search field if there are ten or more, and while the field has the focus', () => {
  searchList(10, { hideSearch: true })
  expect(screen.getByTestId('list-fade')).toBeTruthy()
  expect(screen.queryByTestId('search-input')).toBeNull()
  cleanup()

  searchList(9)
  expect(screen.queryByTestId('list-fade')).toBeNull()
  fireEvent.focus(screen.getByTestId('search-input'))
  expect(screen.getByTestId('list-fade')).toBeTruthy()
})

it('reports the search text, also while loading', () => {
  const onSearchTextChange = vi.fn()
  searchList(3, { onSearchTextChange, loading: true })
  expect(screen.queryByText('entry 0')).toBeNull()
  fireEvent.change(screen.getByTestId('search-input'), { target: { value: 'eth' } })
  expect(onSearchTextChange).toHaveBeenCalledWith('eth')
  expect(screen.getByTestId<HTMLInputElement>('search-input').value).toBe('eth')
})

it('scrolls to the top with every search', () => {
  searchList(30)
  let page = screen.getByText('entry 0')
  while (getComputedStyle(page).overflowY !== 'auto') page = page.parentElement!
  page.scrollTop = 500
  fireEvent.change(screen.getByTestId('search-input'), { target: { value: 'eth' } })
  expect(page.scrollTop).toBe(0)
})

it('a list item hides its texts, and shows no text while loading', () => {
  const { rerender } = render(<ListItem title="Balance" subtitle="100" blurText />)
  expect(document.body.textContent).toBe('***** *******  *** ***'.replace('  ', ' '))
  rerender(<ListItem title="Balance" blurText />)
  expect(document.body.textContent).toBe('***** ****')
  rerender(<ListItem title="Balance" subtitle="100" blurText loading />)
  expect(document.body.textContent).toBe('')
})

it('a menu row that loads has no icon at its end, and cannot be pressed', () => {
  const onPress = vi.fn()
  const entry = { title: 'Freeze', onPress, rightChild: <b>on</b>, actionIcon: <b>tick</b> }
  const { rerender } = render(<ItemsList list={[{ ...entry, isLoading: true }]} />)
  fireEvent.click(screen.getByTestId('Freeze-button'))
  expect(onPress).not.toHaveBeenCalled()
  expect(screen.queryByText('tick')).toBeNull()

  rerender(<ItemsList list={[entry]} />)
  fireEvent.click(screen.getByTestId('Freeze-button'))
  expect(onPress).toHaveBeenCalledOnce()
  expect(screen.getByText('tick')).toBeTruthy()
})
