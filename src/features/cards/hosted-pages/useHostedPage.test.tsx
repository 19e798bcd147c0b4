import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { PAGE_MESSAGES } from './pageScripts'
import { useHostedPage } from './useHostedPage'

const { codeFieldShown, pinReset } = PAGE_MESSAGES
const goBack = vi.fn()
vi.mock('@/services/navigation/useScreenMoves', () => ({
  useScreenMoves: () => ({ goBack, run: (steps: () => void) => steps() }),
}))

const message = () => useBottomSheetModal.getState().isVisibleWithContent || undefined

beforeEach(() => {
  vi.useFakeTimers()
  useBottomSheetModal.getState().resetIsVisibleWithContent()
  goBack.mockReset()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

function open(onSuccess?: () => void) {
  const options = { successMessage: pinReset, successText: 'Done', onSuccess }
  const { result } = renderHook(() => useHostedPage(options), { wrapper: queryWrapper() })
  act(() => void result.current.openPage({ link: 'https://cards.example/1' }))
  return () => result.current.hostedPage
}

test('tells once of a page that never asks for its code, and shows it should it come late', () => {
  const page = open()
  act(() => vi.advanceTimersByTime(60_000))
  expect(message()).toMatchObject({ type: 'error' })
  expect(page()).toMatchObject({ isLoading: false, isHidden: true })
  act(() => page().onMessage(codeFieldShown))
  expect(page().isHidden).toBe(false)
})

test('tells what went wrong, without the address of the page', () => {
  const page = open()
  act(() => page().onFailure({ code: -6, description: 'No connection' }))
  expect(message()?.subMessage).toBe('{"code":-6,"description":"No connection"}')
})

test('a page that loads again and tells of its success twice closes the screen once', () => {
  const onSuccess = vi.fn(() => expect(goBack).toHaveBeenCalledTimes(1))
  const page = open(onSuccess)
  act(() => page().onMessage(pinReset))
  expect(goBack).not.toHaveBeenCalled()
  act(() => void message()!.onDismissAction!())
  act(() => page().onMessage(pinReset))
  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(goBack).toHaveBeenCalledTimes(1)
})
