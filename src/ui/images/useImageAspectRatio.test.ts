import { act, renderHook } from '@testing-library/react'
import { Image } from 'react-native'
import { expect, it, vi } from 'vitest'
import { useImageAspectRatio } from './useImageAspectRatio'

it('measures the latest picture', async () => {
  const callbacks = new Map<string, (width: number, height: number) => void>()
  vi.spyOn(Image, 'getSize').mockImplementation(((uri: string, callback: () => void) => {
    callbacks.set(uri, callback)
  }) as unknown as typeof Image.getSize)
  const respond = (uri: string, width: number, height: number) =>
    act(async () => callbacks.get(uri)!(width, height))
  const { result, rerender } = renderHook(useImageAspectRatio, { initialProps: 'wide.png' })
  expect(result.current).toBe(1)
  await respond('wide.png', 1200, 600)
  expect(result.current).toBe(2)

  rerender('slow.png')
  rerender('tall.png')
  await respond('tall.png', 300, 600)
  await respond('slow.png', 900, 300)
  expect(result.current).toBe(0.5)
  rerender('')
  expect(result.current).toBe(0.5)
})
