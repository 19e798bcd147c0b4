import { act, renderHook } from '@testing-library/react'
import { Image } from 'react-native'
import { expect, it, vi } from 'vitest'
import { useImageAspectRatio } from './useImageAspectRatio'

it('measures the last picture asked for', async () => {
  const answers = new Map<string, (width: number, height: number) => void>()
  vi.spyOn(Image, 'getSize').mockImplementation(((uri: string, answer: () => void) => {
    answers.set(uri, answer)
  }) as unknown as typeof Image.getSize)
  const answer = (uri: string, width: number, height: number) =>
    act(async () => answers.get(uri)!(width, height))
  const { result, rerender } = renderHook(useImageAspectRatio, { initialProps: 'wide.png' })
  expect(result.current).toBe(1)
  await answer('wide.png', 1200, 600)
  expect(result.current).toBe(2)

  rerender('slow.png')
  rerender('tall.png')
  await answer('tall.png', 300, 600)
  await answer('slow.png', 900, 300)
  expect(result.current).toBe(0.5)
  rerender('')
  expect(result.current).toBe(0.5)
})
