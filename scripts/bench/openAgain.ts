import type { Browser } from '@playwright/test'
import { median, type GetThrottlingRate } from './cpuThrottling'
import { openHome } from './signedIn'

const ROUNDS = 7

/** Pages that open from the home, each with its button and an element that is visible once the page is open. */
const PAGES = [
  { name: 'Trade', button: 'action-Trade', shows: 'Past trades' },
  { name: 'Send', button: 'action-Send', shows: 'Crypto wallet' },
  { name: 'Savings', button: 'action-Savings', shows: 'pool-item-USD Vault' },
  { name: 'Cashback', button: 'action-2% Cashback', shows: 'Withdrawals' },
]

/** The time from the press to the first frame of a page that was open before, in milliseconds. */
export async function openAgain(
  browser: Browser,
  getThrottlingRate: GetThrottlingRate,
): Promise<Record<string, number>> {
  const { page, setSlow } = await openHome(browser, getThrottlingRate, 150)
  const times: Record<string, number[]> = {}
  // The first round loads the code of the pages and is not measured.
  for (let round = 0; round <= ROUNDS; round++) {
    for (const { name, button, shows } of PAGES) {
      await setSlow(round > 0)
      const shown = page.evaluate(
        id =>
          new Promise<number>(resolve => {
            const isShown = () =>
              [...document.querySelectorAll(`[data-testid="${id}"]`)].some(
                element => element.checkVisibility() && element.getClientRects().length > 0,
              )
            const look = (pressed: number) =>
              // The timer fires after the frame with the element has been painted.
              isShown()
                ? setTimeout(() => resolve(performance.now() - pressed))
                : requestAnimationFrame(() => look(pressed))
            const options = { capture: true, once: true }
            addEventListener('click', ({ timeStamp }) => void look(timeStamp), options)
          }),
        shows,
      )
      await page.getByTestId(button).last().dispatchEvent('click')
      const time = await shown
      if (round > 0) (times[name] ??= []).push(time)
      await page.waitForTimeout(700)
      await setSlow(false)
      // The first visit to this page asks for access to the contacts.
      const permissionButton = page.getByText('Allow', { exact: true })
      if (await permissionButton.isVisible()) await permissionButton.click()
      await page.goBack()
      await page.waitForTimeout(600)
    }
  }
  return Object.fromEntries(Object.entries(times).map(([name, all]) => [name, median(all)]))
}
