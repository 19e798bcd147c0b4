import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { onHardwareBack, onTypedKey } from '.'
import { useCloseOnBack } from './useCloseOnBack'

test('the back button closes what lies on top before it reaches the page below', () => {
  const page = vi.fn(() => true)
  onHardwareBack(page)
  const close = vi.fn()
  const sheet = renderHook(() => useCloseOnBack(close))

  dispatchEvent(new PopStateEvent('popstate'))
  expect(close).toHaveBeenCalledOnce()
  expect(page).not.toHaveBeenCalled()

  sheet.unmount()
  dispatchEvent(new PopStateEvent('popstate'))
  expect(close).toHaveBeenCalledOnce()
  expect(page).toHaveBeenCalledOnce()
})

test('a page receives typed keys, but no shortcuts, and none while a sheet covers it', () => {
  const received: string[] = []
  const stop = onTypedKey(key => received.push(key))
  const press = (key: string, modifiers?: KeyboardEventInit) =>
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, ...modifiers }))

  press('1')
  for (const modifier of ['ctrlKey', 'metaKey', 'altKey', 'repeat']) press('2', { [modifier]: true })
  const sheet = renderHook(() => useCloseOnBack(vi.fn()))
  press('3')
  sheet.unmount()
  press('4')
  stop()
  press('5')
  expect(received).toEqual(['1', '4'])
})

test('a reload adds nothing to the history of the browser', async () => {
  const load = async () => {
    vi.resetModules()
    const hardwareBack = await import('.')
    hardwareBack.onHardwareBack(() => true)
  }
  await load()
  const { length } = history
  await load()
  expect(history.length).toBe(length)
})
