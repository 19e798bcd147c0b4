import { expect, test, vi } from 'vitest'
import { restoreScrollPositions } from './restoreScrollPositions'

test('a page that becomes visible again gets its scroll position back, and a scroll event', () => {
  let resized: (changes: { target: Element }[]) => void = () => undefined
  class FakeObserver {
    constructor(listener: typeof resized) {
      resized = listener
    }
    observe() {}
  }
  vi.stubGlobal('ResizeObserver', FakeObserver)
  restoreScrollPositions()

  const page = document.body.appendChild(document.createElement('div'))
  const height = vi.spyOn(page, 'clientHeight', 'get').mockReturnValue(500)
  page.scrollTop = 120
  page.dispatchEvent(new Event('scroll'))

  height.mockReturnValue(0)
  page.scrollTop = 0
  resized([{ target: page }])
  const onScroll = vi.fn(() => page.scrollTop)
  page.addEventListener('scroll', onScroll)
  height.mockReturnValue(500)
  resized([{ target: page }])
  expect(onScroll).toHaveLastReturnedWith(120)
})
