import type { Browser } from '@playwright/test'
import { median, type GetThrottlingRate } from './cpuThrottling'
import { openHome } from './signedIn'

const ROUNDS = 5
const TRANSFERS = 1000
const TYPED = 'eth'

/** The longest frame while a letter is typed into the search of a long list, and while the list scrolls back up. */
export async function longList(browser: Browser, getThrottlingRate: GetThrottlingRate) {
  const { page, setSlow } = await openHome(browser, getThrottlingRate, TRANSFERS)
  await page.getByRole('button', { name: 'Transfers', exact: true }).last().click()
  const list = page.getByTestId('transfers-list')
  await list.waitFor()
  // Loads all pages: each time the list reaches its end, it loads the next one.
  for (let height = 0, times = 0; times < 6; times++) {
    const now = await list.evaluate(element => {
      element.scrollTop = element.scrollHeight
      return element.scrollHeight
    })
    if (now !== height) times = 0
    height = now
    await page.waitForTimeout(150)
  }

  async function longestFrame(act: () => Promise<unknown>) {
    await setSlow(true)
    const frames = await page.evaluateHandle(() => {
      const record = { longest: 0, isOver: false }
      let last = performance.now()
      const next = () => {
        const now = performance.now()
        record.longest = Math.max(record.longest, now - last)
        last = now
        if (!record.isOver) requestAnimationFrame(next)
      }
      requestAnimationFrame(next)
      return record
    })
    await act()
    await page.waitForTimeout(450)
    const longest = await frames.evaluate(record => {
      record.isOver = true
      return record.longest
    })
    await setSlow(false)
    return longest
  }

  const letters: number[] = []
  const scrolls: number[] = []
  for (let round = 0; round <= ROUNDS; round++) {
    await page.getByPlaceholder('Search your transfers').focus()
    for (const key of [...TYPED, ...[...TYPED].map(() => 'Backspace')]) {
      const longest = await longestFrame(() => page.keyboard.press(key))
      if (round > 0) letters.push(longest)
    }
    await list.evaluate(element => void (element.scrollTop = 20_000))
    await page.waitForTimeout(500)
    const longest = await longestFrame(() =>
      list.evaluate(
        element =>
          new Promise<void>(resolve => {
            const step = (left: number) => {
              element.scrollTop -= 400
              if (left > 0) requestAnimationFrame(() => step(left - 1))
              else resolve()
            }
            step(45)
          }),
      ),
    )
    if (round > 0) scrolls.push(longest)
  }
  return { letter: median(letters), scroll: median(scrolls) }
}
