import { expect, test } from 'vitest'
import { ratesInOrder } from '@/features/customer/savings/poolsApi'
import { withHistory } from './stakeApi'

test('the charts leave out points without a value, and start with the earliest', () => {
  const times = [3, 2, 1].map(createdAt => ({ createdAt }))
  const rates = times.map(point => ({ ...point, ...(point.createdAt !== 2 && { apy: '4.25' }) }))
  expect(ratesInOrder(rates as Parameters<typeof ratesInOrder>[0])).toEqual([
    { createdAt: 1, apy: '4.3' },
    { createdAt: 3, apy: '4.3' },
  ])

  const eur = times.map(point => ({ ...point, ...(point.createdAt !== 2 && { stakeValue: '10' }) }))
  const info = { quoteAssets: [{ id: 'eur' }], histories: { eur } }
  const { history } = withHistory(info as Parameters<typeof withHistory>[0])
  expect(history?.map(({ timestamp, value }) => [timestamp, value])).toEqual([
    [1, 10],
    [3, 10],
  ])
})
