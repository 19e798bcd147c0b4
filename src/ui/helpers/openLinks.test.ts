import { beforeEach, expect, it, vi } from 'vitest'
import { inAppBrowser, links } from '@/platform/links'
import { handleOpenLinks } from './openLinks'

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
