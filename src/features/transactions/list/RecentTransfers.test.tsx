import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { navigate } from '@/services/navigation/navigate'
import { transactionOf } from '../transactions.fixture'
import { RecentTransfers } from './RecentTransfers'

vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))

it('opens the details with the flow of its list, and its links open all transfers', () => {
  const deposit = transactionOf('MAGIC_YIELD_DEPOSIT')
  render(<RecentTransfers transactions={[deposit]} flow="VAULT_LIST" showFooterSeeAll />)
  fireEvent.click(screen.getByText('+$100.00'))
  expect(navigate).toHaveBeenLastCalledWith('TRANSACTION_DETAILS', { ...deposit, flow: 'VAULT_LIST' })

  const links = screen.getAllByText('See all')
  expect(links).toHaveLength(2)
  for (const link of links) fireEvent.click(link)
  expect(vi.mocked(navigate).mock.calls.slice(1)).toEqual([['Transfers'], ['Transfers']])
})

it('shows no rows while it loads, and the given text when there are none', () => {
  const { rerender } = render(
    <RecentTransfers isLoading transactions={[transactionOf('MAGIC_TRADE')]} headerCtaText={null} />,
  )
  expect(document.body.textContent?.trim()).toBe('Recent transfers')
  rerender(<RecentTransfers hideHeader emptyListMessage="No trades yet" />)
  expect(document.body.textContent).toBe('No trades yet')
})

it('a transaction without a page of its own cannot be pressed', () => {
  const later = { id: '1', transactionGroupType: 'LATER_TYPE' } as object
  render(<RecentTransfers hideHeader transactions={[transactionOf('CARD_ON_RAMP'), later]} />)
  expect(screen.getByText('Transfer')).toBeTruthy()
  expect(screen.queryAllByRole('button')).toHaveLength(0)
})
