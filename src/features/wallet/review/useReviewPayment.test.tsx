import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { useWalletOperation, type OperationHandlers } from '../signing/useWalletOperation'
import { useReviewPayment } from './useReviewPayment'

vi.mock('../signing/useWalletOperation')
vi.mock('@/features/transactions/useRefreshMoney', () => ({ useRefreshMoney: () => () => {} }))
vi.mock('@/services/navigation/rootNavigation')
vi.mock('@/services/navigation/useBackHandler')
vi.mock('@/services/navigation/useOnFocus')
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => steps() }),
}))

beforeEach(() => void vi.clearAllMocks())

test.each<[TransactionGroup['transactionStepsStatus'], message: string, isSent: boolean]>([
  ['PENDING', 'Sent', true],
  ['BLOCKED', 'Error', false],
  ['FAILED', 'Error', false],
])(
  'a payment that is %s in the response is reported with "%s"',
  (transactionStepsStatus, message, isSent) => {
    vi.mocked(useWalletOperation).mockReturnValue({} as ReturnType<typeof useWalletOperation>)
    const success = () => ({ type: 'success', message: 'Sent', subMessage: '' }) as const
    const afterwards = vi.fn()
    renderHook(() => useReviewPayment({ success, pagesAfter: () => [], afterwards }), {
      wrapper: BottomSheetModalProvider,
    })
    const { onAccepted }: OperationHandlers = vi.mocked(useWalletOperation).mock.lastCall![0]
    act(() => void onAccepted({ id: 't-1', transactionStepsStatus } as TransactionGroup))

    const { isVisibleWithContent: shown } = useBottomSheetModal.getState()
    expect(shown).toMatchObject({ message })
    act(() => void (shown && shown.onDismissAction?.()))
    expect(popUntilAndNavigateTo).toHaveBeenCalledOnce()
    expect(afterwards).toHaveBeenCalledTimes(isSent ? 1 : 0)
  },
)
