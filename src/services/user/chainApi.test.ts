import { expect, test, vi } from 'vitest'
import { getAvailableChains } from './chainApi'

const data = [{ id: '137', chainName: 'Polygon' }]
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get: async () => ({ data: { data } }) }) }))

test('the id of a chain is a number, like the one in its assets, even if the backend sends a text', async () => {
  expect(await getAvailableChains()).toEqual([{ id: 137, chainName: 'Polygon' }])
})
