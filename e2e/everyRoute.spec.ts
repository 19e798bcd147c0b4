import type { Page, Request } from '@playwright/test'
import { ROUTES } from '@/services/navigation/routes'
import { expect, test } from './fixtures'
import { expectHome, openByLink, signIn } from './steps'

const keys = Object.keys(ROUTES)
const SHARES = 3
const shareOf = (share: number) => keys.filter((_, index) => index % SHARES === share)

/**
 * Returns a function that waits until a page has settled: no request is in flight, and the document no longer
 * changes.
 */
async function watch(page: Page) {
  const inFlight = new Set<Request>()
  const isOver = (request: Request) => inFlight.delete(request)
  page.on('request', request => inFlight.add(request))
  page.on('requestfinished', isOver)
  page.on('requestfailed', isOver)
  const changes = await page.evaluateHandle(() => {
    const seen = { count: 0 }
    new MutationObserver(() => seen.count++).observe(document, { childList: true, subtree: true })
    return seen
  })

  return async function settle() {
    let before = -1
    // Some pages never stop changing.
    for (let tries = 0; tries < 7; tries++) {
      await page.waitForTimeout(100)
      const now = await changes.evaluate(({ count }) => count)
      if (now === before && inFlight.size === 0) return
      before = now
    }
  }
}

/** Opens each route, and fails when the app shows its crash page or an error is not caught. */
async function openAll(page: Page, routes: string[], check: () => Promise<unknown>) {
  const settle = await watch(page)
  const errors: string[] = []
  let route = ''
  page.on('pageerror', error => errors.push(`${route}: ${error.message}`))
  for (route of routes) {
    await openByLink(page, `/goToRoute?routeName=${route}`)
    await settle()
    if (await page.getByText('It seems we crashed').isVisible()) errors.push(`${route}: crashed`)
    expect(errors).toEqual([])
  }
  await check()
}

for (let share = 0; share < SHARES; share++) {
  test(`a link to any page leads to it or back, part ${share + 1}`, async ({ page, sandbox }) => {
    test.slow()
    await signIn(page, await sandbox.createAccount('complete'))
    await openAll(page, shareOf(share), async () => {
      await openByLink(page, '/goToRoute?routeName=Main')
      await expectHome(page)
    })
  })

  test(`before the login a link leads nowhere that needs one, part ${share + 1}`, async ({ page }) => {
    await page.goto('/')
    await expect(page.getByTestId('button-Login')).toBeVisible()
    await openAll(page, shareOf(share), async () => {
      await page.goto('/')
      await expect(page.getByTestId('button-Login')).toBeVisible()
    })
  })
}
