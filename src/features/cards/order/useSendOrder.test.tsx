import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { navigate } from '@/services/navigation/navigate'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useOrderCardStore } from './orderCardStore'
import { useSendOrder } from './useSendOrder'

const post = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post }) }))
vi.mock('@/services/navigation/useBackHandler', () => ({ useBackHandler: vi.fn() }))
vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))
const screen = vi.hoisted(() => ({ isInFront: true, come: () => {} }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => screen.isInFront && steps() }),
}))
vi.mock('@/services/navigation/useOnFocus', () => ({
  useOnFocus(onFocus: () => void) {
    screen.come = onFocus
  },
}))

// Unmounts the hooks of earlier tests. Otherwise they would overwrite `screen.come`.
afterEach(cleanup)

const REFUSED = { reqData: {}, statusCode: 400, message: 'Not now' }
const NO_RESPONSE = { reqData: {} }
const SERVER_ERROR = { reqData: {}, statusCode: 500, message: 'Broken' }

const card = { cardType: 'VIRTUAL', message: 'Card ordered', subMessage: '' } as const

test.each([
  ['a lost response', NO_RESPONSE],
  ['a server error', SERVER_ERROR],
])('after %s the same order is sent again, after a refusal a new one', async (_, failure) => {
  const { result } = renderHook(() => useSendOrder(card), { wrapper: queryWrapper() })

  async function send(colour: string, error: object) {
    post.mockRejectedValueOnce(error)
    await act(async () => result.current.sendOrder({ cardProductId: 'virtual', colour }))
    return post.mock.lastCall![1]
  }
  const refused = await send('#000000', REFUSED)
  const lost = await send('#111111', failure)
  expect(lost).toMatchObject({ colour: '#111111' })
  expect(lost.requestId).not.toBe(refused.requestId)

  expect(await send('#222222', REFUSED)).toEqual(lost)
  expect(await send('#333333', REFUSED)).toEqual(lost)
})

test('if an order succeeds while another screen is in front, the way back leads to the cards', async () => {
  const { result } = renderHook(() => useSendOrder(card), { wrapper: queryWrapper() })
  post.mockResolvedValueOnce({ data: { data: {} } })
  await act(async () => result.current.sendOrder({ cardProductId: 'virtual' }))
  expect(useOrderCardStore.getState().confirmedCardTypes).toEqual(['VIRTUAL'])
  screen.isInFront = false
  const shown = useBottomSheetModal.getState().isVisibleWithContent
  expect(shown).toMatchObject({ message: card.message })
  act(() => void (shown && shown.onDismissAction?.()))
  expect(navigate).not.toHaveBeenCalled()

  screen.isInFront = true
  act(() => screen.come())
  expect(navigate).toHaveBeenCalledExactlyOnceWith('Cards')
})
