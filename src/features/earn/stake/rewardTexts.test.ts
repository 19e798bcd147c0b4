import { expect, test } from 'vitest'
import { rewardTexts } from './rewardTexts'

test('only the sign distinguishes gains from losses', () => {
  const info = {
    quoteAssets: [{ id: 'usd' }, { id: 'steth' }],
    totalProfits: { usd: '+1234.5', steth: '0.0123' },
    liquidityAssetUsdPrice: '3105.789',
    usdGain: '-12.3',
    totalUsdProfit: '+1222.2',
  }
  expect(rewardTexts(info, { name: 'eth Vault' })).toEqual({
    rewards: '+ 0.0123 ETH',
    rewardsInDollars: '+ $1 234.50',
    price: '$3 105.78',
    gainLabel: 'Losses',
    gain: '- $12.30',
    total: '+ $1 222.20',
  })
  expect(rewardTexts(undefined, { name: 'ETH' })).toMatchObject({ rewards: '+ 0 ETH', gain: '+ $0' })
})
