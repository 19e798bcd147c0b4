import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { clearPendingPayment } from '@/features/external-wallets/wallet-connect-modal/pendingPayment'
import type { BottomSheetMessage } from '@/services/messageSheet/messageSheetStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { lock } from '@/services/session/lock'
import { useOrderCancellation } from './useOrderCancellation'

const { post, showAlert, isInFront } = vi.hoisted(() => ({
  post: vi.fn(),
  showAlert: vi.fn(),
  isInFront: vi.fn(),
}))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post }) }))
vi.mock('@/platform/dialogs', () => ({ showAlert }))
vi.mock('@/features/external-wallets/wallet-connect-modal/pendingPayment')
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront, run: (steps: () => void) => isInFront() && steps() }),
}))

const message = () => useBottomSheetModal.getState().isVisibleWithContent as BottomSheetMessage
const refetch = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  isInFront.mockReturnValue(true)
  useBottomSheetModal.getState().resetIsVisibleWithContent()
})

function show() {
  const order = { id: 'a', transactionStepsStatus: 'WAITING' as const }
  const texts = { warning: '', title: 'Order canceled', subMessage: '', button: 'Buy crypto' }
  return renderHook(
    () => useOrderCancellation({ transactionInfo: order, refetch, openNext: vi.fn(), ...texts }),
    { wrapper: queryWrapper() },
  ).result
}

/** Presses "Yes" in the confirmation dialog that opened last, or in an earlier one. */
const pressYes = (dialog = showAlert.mock.calls.length - 1) =>
  act(async () => showAlert.mock.calls[dialog]![2][1].onPress())

test('an order is cancelled once, however often the button was pressed', async () => {
  post.mockResolvedValueOnce({ data: {} }).mockRejectedValue({ message: 'Too late' })
  const result = show()
  act(() => result.current.handleCancelOrder())
  act(() => result.current.handleCancelOrder())
  expect(post).not.toHaveBeenCalled()
  await pressYes(0)
  await pressYes(1)
  await vi.waitFor(() => expect(message()).toMatchObject({ message: 'Order canceled' }))
  expect(post).toHaveBeenCalledTimes(1)
  expect(refetch).toHaveBeenCalledTimes(1)
  // A wallet app may still be asking the customer to pay this order.
  expect(clearPendingPayment).toHaveBeenCalledExactlyOnceWith('a')
})

test('an order cannot be cancelled while the PIN is due', async () => {
  const result = show()
  act(() => result.current.handleCancelOrder())
  lock.require()
  await pressYes()
  lock.release()
  expect(post).not.toHaveBeenCalled()
})

test('an order is neither cancelled nor mentioned once another screen is in front', async () => {
  const result = show()
  act(() => result.current.handleCancelOrder())
  isInFront.mockReturnValue(false)
  await pressYes()
  expect(post).not.toHaveBeenCalled()

  isInFront.mockReturnValue(true)
  post.mockImplementationOnce(async () => {
    isInFront.mockReturnValue(false)
    return { data: {} }
  })
  await pressYes()
  await vi.waitFor(() => expect(refetch).toHaveBeenCalled())
  expect(message()).toBeNull()
})

test('a refused cancellation leaves the details open, and can be tried again', async () => {
  post.mockRejectedValueOnce({ message: 'Too late' }).mockResolvedValue({ data: {} })
  const result = show()
  act(() => result.current.handleCancelOrder())
  await pressYes()
  await vi.waitFor(() => expect(message()).toMatchObject({ message: 'Error', subMessage: 'Too late' }))
  expect(message().onDismissAction).toBeUndefined()

  act(() => result.current.handleCancelOrder())
  await pressYes()
  await vi.waitFor(() => expect(message()).toMatchObject({ message: 'Order canceled' }))
})
