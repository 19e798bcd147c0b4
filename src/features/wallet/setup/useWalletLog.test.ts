import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { useWalletLog } from './useWalletLog'

test('the console shows the error message', () => {
  const { result } = renderHook(() => useWalletLog())
  act(() => result.current.logError('Sign Error:', new Error('No share on this device')))
  expect(result.current.logs[0]).toMatch(
    /^\[MAGIC-WALLET\] Sign Error: "No share on this device" - timestamp/,
  )
})
