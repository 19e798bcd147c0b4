import { expect, test } from 'vitest'
import { mapAsset } from './mapAsset'

const none = {
  id: undefined,
  chainId: undefined,
  symbol: undefined,
  logoUrl: undefined,
  chainName: undefined,
}

test.each([
  ['nothing', undefined, { ...none, asset: none }],
  [
    'a balance',
    { assetId: 'a', chain_id: 42161, logo_url: '/usdc', symbol: 'USDC', balance: '5' },
    { id: 'a', chainId: 42161, logoUrl: '/usdc', symbol: 'USDC', assetId: 'a', balance: '5' },
  ],
  [
    'a wrapper, whose asset gives the id and nothing else that it has itself',
    { id: 'row', symbol: 'EURA', logoUrl: '', asset: { id: 'inner', symbol: 'EUR', logo_url: '/eur' } },
    { id: 'inner', symbol: 'EURA', logoUrl: '/eur', asset: { id: 'inner', symbol: 'EURA' } },
  ],
  ['fiat, whose chain 0 is none', { id: 'eur', chainId: 0 }, { id: 'eur', chainId: undefined }],
])('gives the same names to %s', (_, record, expected) => {
  const mapped = mapAsset(record)
  expect(mapped).toMatchObject(expected)
  expect(mapAsset(mapped)).toEqual(mapped)
})
