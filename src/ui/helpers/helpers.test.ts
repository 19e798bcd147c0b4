import { act, renderHook } from '@testing-library/react'
import { Image } from 'react-native'
import { beforeEach, expect, it, vi } from 'vitest'
import { inAppBrowser, links } from '@/platform/links'
import { handleOpenLinks } from './openLinks'
import { useImageAspectRatio } from './useImageAspectRatio'

vi.mock('@/platform/links', () => ({
  inAppBrowser: { isAvailable: vi.fn(), open: vi.fn() },
  links: { open: vi.fn() },
}))

beforeEach(() => void vi.clearAllMocks())

it.each([
  ['in the app where it can', true, 1, 0],
  ['outside where it cannot', false, 0, 1],
])('opens a page %s and never fails', async (_, isAvailable, inside, outside) => {
  vi.mocked(inAppBrowser.isAvailable).mockResolvedValue(isAvailable)
  vi.mocked(inAppBrowser.open).mockRejectedValue(new Error('busy'))
  vi.mocked(links.open).mockRejectedValue(new Error('no browser'))
  await expect(handleOpenLinks('https://example.com')).resolves.toBeUndefined()
  expect(inAppBrowser.open).toHaveBeenCalledTimes(inside)
  expect(links.open).toHaveBeenCalledTimes(outside)
})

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
