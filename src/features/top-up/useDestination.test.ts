import { act, renderHook } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { MOCK_WALLET_BALANCES } from '@/features/customer/wallet/mockBalances'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useDestination } from './useDestination'

vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useFocusEffect: useEffect,
}))

const [euros, dollars] = MOCK_WALLET_BALANCES.accountBalances
const balancesWith = (dollarBalance: string) => ({
  ...MOCK_WALLET_BALANCES,
  accountBalances: [euros!, { ...dollars!, balance: dollarBalance }],
})

test('the chosen account stays selected, with its latest balance', () => {
  const { setTopUpState, setMagicWalletBalances } = useMagicWalletStore.getState()
  const { result } = renderHook(useDestination)
  expect(result.current).toBe(euros)

  act(() => setTopUpState('destinationToken', dollars!))
  act(() => setMagicWalletBalances(balancesWith('20')))
  expect(result.current).toMatchObject({ accountName: 'USD', balance: '20' })
})
