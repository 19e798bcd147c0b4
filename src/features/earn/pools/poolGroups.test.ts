import { expect, test } from 'vitest'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { bestPool, groupPools, shownStake } from './poolGroups'

const pool = (id: string, name: string, apy?: string): YieldPool => ({ id, name, apy })

test('the best pool is the last of those that share the highest rate', () => {
  expect(bestPool([pool('1', 'EURA', '5.2'), pool('2', 'USDC', '5.20'), pool('3', 'EURA', '4')]).id).toBe('2')
  expect(bestPool([pool('1', 'EURA', '5.2'), pool('2', 'USDC')]).id).toBe('1')
  expect(bestPool([])).toEqual({ apy: '0' })
})

test('groups pools with the same name at the position of the first one', () => {
  const [eura, usdc, other] = [pool('1', 'EURA'), pool('2', 'USDC'), pool('3', 'EURA')]
  expect(groupPools([eura, usdc, other])).toEqual([[eura, other], [usdc]])
})

test('a stake whose token has a changing price is shown in dollars', () => {
  const stake = { userStake: '0.5', userStakeQuoteValues: { usd: '1200' } }
  expect(shownStake({ ...stake, dapp: 'LIDO' }, 'usd')).toBe('1200')
  expect(shownStake({ ...stake, dapp: 'LIDO' })).toBeUndefined()
  expect(shownStake({ ...stake, dapp: 'ANGLE' }, 'usd')).toBe('0.5')
})
