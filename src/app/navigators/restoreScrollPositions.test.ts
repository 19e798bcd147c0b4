import { expect, test, vi } from 'vitest'
import { restoreScrollPositions } from './restoreScrollPositions'

test('a page that is shown again is back at its place, and hears so', () => {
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
  const heard = vi.fn(() => page.scrollTop)
  page.addEventListener('scroll', heard)
  height.mockReturnValue(500)
  resized([{ target: page }])
  expect(heard).toHaveLastReturnedWith(120)
})
