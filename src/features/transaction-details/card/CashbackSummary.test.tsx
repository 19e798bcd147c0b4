import { render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getCashbackInfo } from '@/features/customer/cards/cashbackApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { CashbackSummary } from './CashbackSummary'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

it.each([
  [{ percentage: '1.5' }, 'Cashback • 1.5%'],
  [{ percentage: 0 }, 'Cashback • 0%'],
  [{ percentage: null }, 'Cashback'],
  [null, 'Cashback'],
])('shows the cashback rate of a pending payment if the backend sends it: %j', async (data, text) => {
  get.mockResolvedValue({ data: { data } })
  useMagicWalletStore.getState().setMagicWalletCashback('cashbackInfo', await getCashbackInfo())
  const payment = { isCashbackEligible: true, transactionStepsStatus: 'PROCESSING' }
  render(<CashbackSummary transactionInfo={payment as never} setShowInfromationModal={vi.fn()} />)
  expect(screen.getByText(/^Cashback/).textContent).toBe(text)
})
