import { expect, test } from 'vitest'
import { MOCK_WALLET_BALANCES } from '@/features/customer/wallet/mockBalances'
import { getPriorityAssetBasedOnAvailability } from './amount/priorityAsset'
import { targetOf } from './topUpTarget'

const [euros, dollars] = MOCK_WALLET_BALANCES.accountBalances as [never, never]
const arbitrum = { id: 42161, chainName: 'Arbitrum', symbol: 'ETH', logoUrl: '' }

test('each account is credited in its own stablecoin', () => {
  expect(targetOf(euros, [arbitrum])).toMatchObject({ symbol: 'EURA', chainInfo: arbitrum })
  expect(targetOf(dollars, [arbitrum])).toMatchObject({ symbol: 'USDC', chainInfo: arbitrum })
  expect(targetOf(null, [arbitrum])).toBeUndefined()
})

test('a bank transfer is converted to the first preferred token that is available', () => {
  const find = (...ids: string[]) =>
    getPriorityAssetBasedOnAvailability(dollars, ids.map(id => ({ id })) as never, [arbitrum])?.symbol
  const [usdc, usdt] = ['cd9708da-0645-43cd-98ca-194215082064', '2e1a0728-687f-4653-8634-cda9566004a0']
  expect(find(usdt, usdc)).toBe('USDC')
  expect(find(usdt)).toBe('USDT')
  expect(find('unknown')).toBeUndefined()
})
