import { expect, test } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import { profitText } from './positions/heldAssets'
import { useTradingStore } from './tradingStore'

test.each([
  [null, '+$0'],
  [-12.5, '-$12.5'],
  ['3.1', '+$3.1'],
])('a profit of %j that an earlier version has kept reads %s', async (pnlValue, text) => {
  const tradingPositions = {
    pnlValue,
    quoteAssetSign: '$',
    positions: { eth: { balance: 1e-7, pnlRate: null } },
  }
  const kept = { state: { tradingState: { tradingPositions } }, version: 0 }
  secureStorage.set('trading-storage', JSON.stringify(kept))
  await useTradingStore.persist.rehydrate()

  const known = useTradingStore.getState().tradingState.tradingPositions!
  expect(profitText(known)).toBe(text)
  expect(known.positions).toEqual({ eth: { balance: '0.0000001' } })
})
