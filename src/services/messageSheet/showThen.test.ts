import { expect, test, vi } from 'vitest'
import { useBottomSheetModal } from './messageSheetStore'
import { showThen } from './showThen'

const { getState } = useBottomSheetModal

test('calls next once, when the message has closed or another one replaces it', () => {
  const next = vi.fn()
  showThen({ message: 'Sent' }, next)
  const shown = getState().isVisibleWithContent
  getState().resetIsVisibleWithContent()
  expect(next).not.toHaveBeenCalled()
  if (shown) shown.onDismissAction?.()
  getState().showModalWithMessage({ message: 'Another' })
  expect(next).toHaveBeenCalledTimes(1)

  showThen({ message: 'Sent' }, next)
  getState().showModalWithMessage({ message: 'Another' })
  getState().showModalWithMessage({ message: 'And one more' })
  expect(next).toHaveBeenCalledTimes(2)
})
