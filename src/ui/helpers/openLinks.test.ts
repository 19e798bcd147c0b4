import { beforeEach, expect, it, vi } from 'vitest'
import { inAppBrowser, links } from '@/platform/links'
import { handleOpenLinks } from './openLinks'

vi.mock('@/platform/links', () => ({
  inAppBrowser: { isAvailable: vi.fn(), open: vi.fn() },
  links: { open: vi.fn() },
}))

beforeEach(() => void vi.clearAllMocks())

it.each([
  ['in the app where it can', true, 1, 0, async () => {}],
  ['outside where it cannot', false, 0, 1, () => Promise.reject(new Error('no browser'))],
  ['outside without waiting for it', false, 0, 1, () => new Promise<void>(() => {})],
])('opens a page %s and never fails', async (_, isAvailable, inside, outside, open) => {
  vi.mocked(inAppBrowser.isAvailable).mockResolvedValue(isAvailable)
  vi.mocked(inAppBrowser.open).mockRejectedValue(new Error('busy'))
  vi.mocked(links.open).mockImplementation(open)
  await expect(handleOpenLinks('https://example.com')).resolves.toBeUndefined()
  expect(inAppBrowser.open).toHaveBeenCalledTimes(inside)
  expect(links.open).toHaveBeenCalledTimes(outside)
})
