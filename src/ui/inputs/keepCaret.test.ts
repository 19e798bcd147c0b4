import { expect, it, vi } from 'vitest'

// Tests import the browser version by default. This imports the version for phones.
const { keepCaretInGroups } = await vi.importActual<typeof import('./keepCaret')>('./keepCaret.ts')

it('phones place the caret together with the new text, before the next digit is typed', async () => {
  vi.useFakeTimers()
  let text = '100'
  const setSelection = vi.fn()
  const event = { nativeEvent: { text: '1200', selection: { end: 2 } }, target: { setSelection } }
  keepCaretInGroups(() => text)(event as never)
  // React renders in a microtask.
  queueMicrotask(() => (text = '1 200'))
  await Promise.resolve().then(() => {})
  expect(setSelection).toHaveBeenCalledExactlyOnceWith(3, 3)
})
