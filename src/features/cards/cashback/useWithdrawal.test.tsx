import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { keepCashbackBalance } from './keepCashbackBalance'
import { pendingWithdrawal } from './pendingWithdrawal'
import { useWithdrawal } from './useWithdrawal'

const post = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post, get: async () => ({ data: {} }) }) }))

const open = () => renderHook(() => useWithdrawal('€12.30'), { wrapper: queryWrapper() })
const question = () => {
  const sheet = useBottomSheetModal.getState().isVisibleWithContent
  if (!sheet) throw new Error('Nothing is asked')
  return sheet
}
const sentIds = () => post.mock.calls.map(([, body]) => body.requestId)

beforeEach(() => {
  post.mockReset().mockResolvedValue({ data: {} })
  pendingWithdrawal.answered()
  useMagicWalletStore.getState().setMagicWalletCashback('cashbackBalance', {
    availableBalanceAmount: '12.30',
    allTimeEarnedAmount: '45.67',
  })
})

it('sends one request however often the question is answered, and none after "Cancel"', async () => {
  const { result } = open()
  act(() => result.current.withdrawalConfirmation())
  const { confirmationButtons = [], onDismissAction, onBackdropPress } = question()
  act(() => void confirmationButtons[1]!.props.onPress!())
  act(() => void confirmationButtons[1]!.props.onAnimationComplete!())
  act(() => void onDismissAction!())
  await waitFor(() => expect(post).toHaveBeenCalledOnce())
  expect(useMagicWalletStore.getState().magicWalletCashback.cashbackBalance).toMatchObject({
    availableBalanceAmount: '0',
  })

  act(() => result.current.withdrawalConfirmation())
  act(() => void question().confirmationButtons![0]!.props.onPress!())
  act(() => void question().onDismissAction!())
  expect(onBackdropPress).toBeDefined()
  expect(post).toHaveBeenCalledOnce()
})

async function withdraw() {
  const { result, unmount } = open()
  act(() => result.current.withdrawalConfirmation())
  const count = post.mock.calls.length
  act(() => void question().onDismissAction!())
  await waitFor(() => expect(post.mock.calls).toHaveLength(count + 1))
  await act(async () => {})
  unmount()
}

it('stays busy on a later visit until the answer is there', async () => {
  let answer!: (body: object) => void
  post.mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  await withdraw()
  const { result } = open()
  expect(result.current.isWithdrawing).toBe(true)
  act(() => result.current.withdrawalConfirmation())
  act(() => void question().onDismissAction!())
  await act(async () => answer({ data: {} }))
  expect(result.current.isWithdrawing).toBe(false)
  expect(post).toHaveBeenCalledOnce()
})

it('repeats a withdrawal that was not answered, also on a later visit, and asks anew after an answer', async () => {
  post.mockRejectedValueOnce({ reqData: {} })
  await withdraw()
  await withdraw()
  post.mockRejectedValueOnce({ reqData: {}, statusCode: 400, message: 'Too little' })
  await withdraw()
  await withdraw()
  const [first, repeated, refused, anew] = sentIds()
  expect(repeated).toBe(first)
  expect(refused).not.toBe(first)
  expect(anew).not.toBe(refused)
})

it.each([
  ['lost', {}, 'We got no answer. Check your transfers before you pay again'],
  ['refused', { statusCode: 400, message: 'Too little' }, 'Too little'],
])('tells of a withdrawal that was %s what is true on any page', async (_, error, text) => {
  post.mockRejectedValueOnce({ reqData: {}, ...error })
  await withdraw()
  expect(question().subMessage).toBe(text)
})

it('asks anew for what came in after a withdrawal whose answer was lost', async () => {
  post.mockRejectedValueOnce({ reqData: {} })
  await withdraw()
  // The first balance shows no payout yet. The second one does, although more cashback is available than before.
  keepCashbackBalance({ availableBalanceAmount: '14.40', allTimeEarnedAmount: '47.77' })
  post.mockRejectedValueOnce({ reqData: {} })
  await withdraw()
  keepCashbackBalance({ availableBalanceAmount: '20', allTimeEarnedAmount: '65.67' })
  await withdraw()
  const [lost, repeated, next] = sentIds()
  expect(repeated).toBe(lost)
  expect(next).not.toBe(lost)
})
