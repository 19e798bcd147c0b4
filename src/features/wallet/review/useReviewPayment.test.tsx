import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { useWalletOperation, type OperationHandlers } from '../signing/useWalletOperation'
import { useReviewPayment } from './useReviewPayment'

const review = vi.hoisted(() => ({ isInUse: true }))
vi.mock('../signing/useWalletOperation')
vi.mock('@/features/transactions/useRefreshMoney', () => ({ useRefreshMoney: () => () => {} }))
vi.mock('@/services/navigation/rootNavigation')
vi.mock('@/services/navigation/useBackHandler')
vi.mock('@/services/navigation/useOnFocus')
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({
    run: (steps: () => void) => review.isInUse && steps(),
    isInUse: () => review.isInUse,
  }),
}))

beforeEach(() => void vi.clearAllMocks())

/** The backend accepts the payment. Returns the title of the message that shows then. */
function accept(transactionStepsStatus: TransactionGroup['transactionStepsStatus'], afterwards = vi.fn()) {
  vi.mocked(useWalletOperation).mockReturnValue({} as ReturnType<typeof useWalletOperation>)
  const success = () => ({ type: 'success', message: 'Sent', subMessage: '' }) as const
  renderHook(() => useReviewPayment({ success, pagesAfter: () => [], afterwards }), {
    wrapper: BottomSheetModalProvider,
  })
  const { onAccepted }: OperationHandlers = vi.mocked(useWalletOperation).mock.lastCall![0]
  act(() => void onAccepted({ id: 't-1', transactionStepsStatus } as TransactionGroup))

  const { isVisibleWithContent: shown, resetIsVisibleWithContent } = useBottomSheetModal.getState()
  if (shown) act(() => void shown.onDismissAction?.())
  resetIsVisibleWithContent()
  return shown ? shown.message : undefined
}

test.each<[TransactionGroup['transactionStepsStatus'], isSent: boolean]>([
  ['PENDING', true],
  ['BLOCKED', false],
  ['FAILED', false],
])('a payment that is %s in the response is reported as sent: %s', (status, isSent) => {
  const afterwards = vi.fn()
  expect(accept(status, afterwards)).toBe(isSent ? 'Sent' : undefined)
  expect(popUntilAndNavigateTo).toHaveBeenCalledOnce()
  expect(afterwards).toHaveBeenCalledTimes(isSent ? 1 : 0)
})

test('a customer who has left the review learns that the payment was stopped', () => {
  review.isInUse = false
  expect(accept('BLOCKED')).toBe('Error')
  expect(popUntilAndNavigateTo).not.toHaveBeenCalled()
})
