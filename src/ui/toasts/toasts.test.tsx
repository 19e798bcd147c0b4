import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setClipboardText } from '@/platform/clipboard'
import { handleCopy } from '../helpers/copy'
import { ToastHost } from './ToastHost'
import { ToastLayer } from './ToastLayer.ios'
import { createToastChannel } from './toastChannel'
import { errorAlert, renderToaster, successAlert } from './toasts'

vi.mock('@/platform/clipboard', () => ({ setClipboardText: vi.fn() }))

beforeEach(() => {
  vi.useFakeTimers()
  render(<ToastHost />)
})
afterEach(() => {
  act(() => vi.runAllTimers())
  cleanup()
  vi.useRealTimers()
})

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const shown = () => screen.getByRole('status').textContent

it('shows one toast at a time, each for its whole time', () => {
  act(() => successAlert('Saved'))
  pass(2000)
  act(() => errorAlert('Coming soon', <i>!</i>))
  expect(shown()).toBe('!Coming soon')
  pass(2000)
  expect(shown()).toBe('!Coming soon')
  pass(1500)
  expect(shown()).toBe('')
})

it.each([
  [true, 'Reference copied'],
  [false, 'Something went wrong'],
])('tells whether the clipboard took a value (%s)', async (taken, message) => {
  vi.mocked(setClipboardText).mockResolvedValue(taken)
  await act(() => handleCopy('Reference', 'ZRV-1'))
  expect(setClipboardText).toHaveBeenLastCalledWith('ZRV-1')
  expect(shown()).toBe(message)
})

it('a host with a channel of its own hears only that', () => {
  cleanup()
  const channel = createToastChannel()
  render(<ToastHost channel={channel} />)
  act(() => successAlert('Elsewhere'))
  expect(shown()).toBe('')
  act(() => channel.show({ content: renderToaster({ message: 'Here', type: 'error' }) }))
  expect(shown()).toBe('Here')
})

it('comes in a new window layer on iOS, above what was presented since the last one', () => {
  cleanup()
  render(
    <ToastLayer>
      <ToastHost />
    </ToastLayer>,
  )
  const layer = () => screen.getByRole('status').parentElement
  const first = layer()
  act(() => successAlert('Saved'))
  const second = layer()
  expect([second === first, shown()]).toEqual([false, 'Saved'])
  pass(2500)
  expect(layer()).toBe(second)
})
