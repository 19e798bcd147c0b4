import { expect, test } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import { profitText } from './positions/heldAssets'
import { useTradingStore } from './tradingStore'

test.each([
  [null, '+$0'],
  [-12.5, '-$12.5'],
  ['3.1', '+$3.1'],
])('a profit of %j that an earlier version has stored is shown as %s', async (pnlValue, text) => {
  const tradingPositions = {
    pnlValue,
    quoteAssetSign: '$',
    positions: { eth: { balance: 1e-7, pnlRate: null } },
  }
  const stored = { state: { tradingState: { tradingPositions } }, version: 0 }
  secureStorage.set('trading-storage', JSON.stringify(stored))
  await useTradingStore.persist.rehydrate()

  const loaded = useTradingStore.getState().tradingState.tradingPositions!
  expect(profitText(loaded)).toBe(text)
  expect(loaded.positions).toEqual({ eth: { balance: '0.0000001' } })
})
