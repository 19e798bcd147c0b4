import { expect, it } from 'vitest'
import { BTC, ETH, EUR, transactionOf } from '../transactions.fixture'
import { searchTransactions, type AssetLists } from './searchTransactions'

const groups = [
  transactionOf('BANK_ON_RAMP', { id: 'purchase' }),
  transactionOf('BANK_OFF_RAMP', { id: 'sale', status: 'PENDING' }),
  transactionOf('MAGIC_BANK_ON_RAMP', { id: 'top-up', paidAsset: EUR }),
  {},
]
const notLoaded: AssetLists = { cryptoAssets: null, fiatAssets: null }
const loaded: AssetLists = { cryptoAssets: [BTC, { ...ETH, fullName: 'Renamed' }], fiatAssets: [] }

it.each([
  ['pend', notLoaded, ['sale']],
  ['ETHER', notLoaded, ['purchase']],
  ['eur', notLoaded, ['purchase', 'top-up']],
  ['euro ', notLoaded, ['purchase', 'top-up']],
  ['renamed', loaded, ['purchase']],
  ['eur', loaded, []],
  ['btc', loaded, []],
])('"%s" finds by status, asset received and money paid', (text, lists, ids) => {
  expect(searchTransactions(groups, text, lists).map(({ id }) => id)).toEqual(ids)
})
