import { expect, test, vi } from 'vitest'
import { postBuyCrypto, postSellCrypto } from './rampApi'

const post = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post }) }))

test.each([postBuyCrypto, postSellCrypto])(
  'the amounts of a new order are decimal strings, even if the backend sends numbers',
  async place => {
    post.mockResolvedValue({ data: { data: { amountPaid: 0.1, mainAmount: 1e-7, rate: '2' } } })
    expect(await place({} as never)).toEqual({ amountPaid: '0.1', mainAmount: '0.0000001', rate: '2' })
  },
)
