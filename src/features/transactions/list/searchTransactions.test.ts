import { expect, it } from 'vitest'
import { BTC, ETH, EUR, transactionOf } from '../transactions.fixture'
import { searchTransactions, type AssetLists } from './searchTransactions'

const groups = [
  transactionOf('BANK_ON_RAMP', { id: 'purchase' }),
  transactionOf('BANK_OFF_RAMP', { id: 'sale', status: 'PENDING' }),
  transactionOf('MAGIC_BANK_ON_RAMP', { id: 'top-up', paidAsset: EUR }),
  {},
]
const unknown: AssetLists = { cryptoAssets: null, fiatAssets: null }
const known: AssetLists = { cryptoAssets: [BTC, { ...ETH, fullName: 'Renamed' }], fiatAssets: [] }

it.each([
  ['pend', unknown, ['sale']],
  ['ETHER', unknown, ['purchase']],
  ['eur', unknown, ['purchase', 'top-up']],
  ['euro ', unknown, ['purchase', 'top-up']],
  ['renamed', known, ['purchase']],
  ['eur', known, []],
  ['btc', known, []],
])('"%s" finds by status, asset received and money paid', (text, lists, ids) => {
  expect(searchTransactions(groups, text, lists).map(({ id }) => id)).toEqual(ids)
})
