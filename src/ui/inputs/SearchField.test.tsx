import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { Search } from './SearchField'

it('reports the text without the whitespace after it, and lets the user type a second word', () => {
  const searches: string[] = []
  function Page() {
    const [searchText, setSearchText] = useState('')
    const search = (text: string) => {
      searches.push(text)
      setSearchText(text)
    }
    return (
      <>
        <Search searchText={searchText} onSearch={search} />
        <button onClick={() => setSearchText('')} />
      </>
    )
  }
  render(<Page />)
  const field = screen.getByTestId<HTMLInputElement>('search-input')
  for (const value of [' New', ' New ', ' New Zealand']) {
    fireEvent.change(field, { target: { value } })
    expect(field.value).toBe(value)
  }
  expect(searches).toEqual([' New', ' New', ' New Zealand'])

  fireEvent.click(screen.getByRole('button'))
  expect(field.value).toBe('')
})
