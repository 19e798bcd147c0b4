import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { onHardwareBack } from '.'
import { useBackCloses } from './useBackCloses'

test('the back button closes what lies on top before it reaches the page below', () => {
  const page = vi.fn(() => true)
  onHardwareBack(page)
  const close = vi.fn()
  const sheet = renderHook(() => useBackCloses(close))

  dispatchEvent(new PopStateEvent('popstate'))
  expect(close).toHaveBeenCalledOnce()
  expect(page).not.toHaveBeenCalled()

  sheet.unmount()
  dispatchEvent(new PopStateEvent('popstate'))
  expect(close).toHaveBeenCalledOnce()
  expect(page).toHaveBeenCalledOnce()
})
