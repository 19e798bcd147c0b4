import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_ENDED } from '@/platform/hostedPage/contract'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { createHostedPage } from './createHostedPage'
import { PAGE_MESSAGES } from './pageScripts'

const { codeFieldShown, pinReset } = PAGE_MESSAGES
const goBack = vi.fn()
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ goBack, run: (steps: () => void) => steps() }),
}))

const request = vi.fn(async () => ({ link: 'https://cards.example/1' }))
const useHostedPage = createHostedPage('askForPage', createMutationUnit('askForPage', request), {
  successMessage: pinReset,
  successText: 'Done',
})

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

async function open(onSuccess?: () => void) {
  const { result } = renderHook(() => useHostedPage({ cardId: 'a', onSuccess }), { wrapper: queryWrapper() })
  await act(() => vi.advanceTimersByTimeAsync(0))
  return result
}

test('shows one error if the code field does not appear in time, and the page if it appears later', async () => {
  const page = await open()
  act(() => vi.advanceTimersByTime(60_000))
  expect(message()).toMatchObject({ type: 'error' })
  expect(page.current.hostedPage).toMatchObject({ isLoading: false, isHidden: true })
  act(() => page.current.hostedPage.onMessage(codeFieldShown))
  expect(page.current.hostedPage.isHidden).toBe(false)
  expect(page.current.tryAgain).toBeUndefined()
})

test('shows the error without the address of the page, and requests a new address', async () => {
  const page = await open()
  act(() => page.current.hostedPage.onFailure({ code: -6, description: 'No connection' }))
  expect(message()?.subMessage).toBe('{"code":-6,"description":"No connection"}')

  request.mockRejectedValueOnce({ message: 'Not now' })
  for (const link of [undefined, 'https://cards.example/1']) {
    act(() => page.current.tryAgain!())
    await act(() => vi.advanceTimersByTimeAsync(0))
    expect(page.current.hostedPage.iFrameLink).toBe(link)
  }
  expect(page.current).toMatchObject({ tryAgain: undefined, hostedPage: { isLoading: true } })
})

test('a page that reports its success twice, or ends after it, closes the screen once', async () => {
  const onSuccess = vi.fn(() => expect(goBack).toHaveBeenCalledTimes(1))
  const page = await open(onSuccess)
  act(() => page.current.hostedPage.onMessage(pinReset))
  act(() => page.current.hostedPage.onFailure(PAGE_ENDED))
  expect(message()).toMatchObject({ type: 'success' })
  expect(goBack).not.toHaveBeenCalled()
  act(() => void message()!.onDismissAction!())
  act(() => page.current.hostedPage.onMessage(pinReset))
  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(goBack).toHaveBeenCalledTimes(1)
})
