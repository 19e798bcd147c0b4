import { QueryClient } from '@tanstack/react-query'
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { secureStorage } from '@/services/storage/secureStorage'
import { useSyncInPersonCard } from './useSyncInPersonCard'

const post = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post, get: async () => ({ data: {} }) }) }))
vi.mock('@gorhom/bottom-sheet', () => ({ useBottomSheetModal: () => ({ dismissAll: () => {} }) }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: () => {} }),
}))

const REFUSED = { reqData: {}, statusCode: 400, message: 'Unknown card' }
const NO_RESPONSE = { reqData: {} }

test.each([
  ['a refusal keeps the selected card', () => post.mockRejectedValue(REFUSED), '1'],
  ['a linked card becomes the selected one', () => post.mockResolvedValue({ data: { data: {} } }), '3'],
  ['so does a card that may be linked', () => post.mockRejectedValue(NO_RESPONSE), '3'],
])('%s', async (_, respond, selected) => {
  respond()
  secureStorage.set('lastSelectedCardIndex', '1')
  const client = new QueryClient()
  client.setQueryData(['userCards'], [{ id: 'a' }, { id: 'b' }, { id: 'c' }])
  const { result } = renderHook(() => useSyncInPersonCard(), { wrapper: queryWrapper(client) })
  act(() => result.current.typeNumber('4111111111111111'))
  await act(async () => result.current.linkCard())
  await vi.waitFor(() => expect(post).toHaveBeenCalled())
  await act(async () => {})
  expect(secureStorage.get('lastSelectedCardIndex')).toBe(selected)
})
