import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useAccountChoice } from './useAccountChoice'

const quoteAssets = [{ id: 'q-eur', symbol: 'EUR', assetType: 'ASSET_TYPE_FIAT' }]
const total = { 'q-eur': '10' }
const balances = (eur: string, usd: string, totalBalances = total) =>
  ({
    quoteAssets,
    totalBalances,
    accountBalances: [
      { accountName: 'EUR', balance: eur },
      { accountName: 'USD', balance: usd },
    ],
  }) as unknown as MagicWalletBalances

const answer = (held: MagicWalletBalances) =>
  act(() => useMagicWalletStore.getState().setMagicWalletBalances(held))
const shown = () => useMagicWalletStore.getState().selectedMagicWalletAccount

test('the sum is empty until an answer, and follows money that leaves the total as it was', () => {
  const onNewTotal = vi.fn()
  renderHook(() => useAccountChoice(onNewTotal))
  expect(shown()).not.toHaveProperty('totalBalance')

  answer(balances('10', '0'))
  expect(shown()).toMatchObject({ accountName: 'EUR', balance: '10' })
  onNewTotal.mockClear()
  answer(balances('4', '6'))
  expect(shown()).toMatchObject({ accountName: 'EUR', balance: '4' })
  expect(onNewTotal).not.toHaveBeenCalled()
  answer(balances('4', '0', { 'q-eur': '4' }))
  expect(onNewTotal).toHaveBeenCalledOnce()
})
