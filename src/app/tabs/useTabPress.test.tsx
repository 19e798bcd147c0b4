import { act, renderHook } from '@testing-library/react'
import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { navigate } from '@/services/navigation/navigate'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useTabPress } from './useTabPress'

const get = vi.hoisted(() => vi.fn().mockRejectedValue({ reqData: {} }))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))

const tab = { key: 'cards', name: 'Cards' }
const props = {
  state: { index: 0, routes: [{ key: 'wallet', name: 'ZORVI_WALLET' }, tab] },
  navigation: { emit: () => ({ defaultPrevented: false }), isFocused: () => true },
} as unknown as Parameters<typeof useTabPress>[0]

test.each([
  ['opens for a user with cards', [{ id: '1' }], [['Cards']]],
  ['leads everybody else to the stories', undefined, [['CARD_STORIES', undefined]]],
])('if the card status cannot be loaded, the Cards tab %s', async (_, cards, moves) => {
  vi.clearAllMocks()
  const client = new QueryClient()
  client.setQueryData(['userCards'], cards)
  const { result } = renderHook(() => useTabPress(props), { wrapper: queryWrapper(client) })
  await act(async () => result.current(tab))
  expect(vi.mocked(navigate).mock.calls).toEqual(moves)
})

test('a second press on the Cards tab waits for the requests of the first one', async () => {
  get.mockClear().mockReturnValue(new Promise(() => {}))
  const { result } = renderHook(() => useTabPress(props), { wrapper: queryWrapper() })
  await act(async () => result.current(tab))
  const requests = get.mock.calls.length
  // Calls within one tick would share their requests in any case.
  await new Promise(resolve => setTimeout(resolve))
  await act(async () => result.current({ ...tab }))
  expect(get).toHaveBeenCalledTimes(requests)
})
